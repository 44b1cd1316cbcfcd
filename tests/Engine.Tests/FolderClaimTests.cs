namespace Nimbara.Engine.Tests;

public sealed class FolderClaimTests
{
    [Fact]
    public void ASecondCopyStaysOutUntilTheFirstHasEnded()
    {
        var folder = Directory.CreateTempSubdirectory("nimbara-").FullName;
        Assert.True(FolderClaim.TryTake(folder, out var first));
        Assert.False(FolderClaim.TryTake(folder, out _));

        first!.Dispose();
        Assert.True(FolderClaim.TryTake(folder, out var second));
        second!.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
