namespace Nimbara.Engine.Tests;

public sealed class FolderClaimTests
{
    [Theory]
    [InlineData(FileAttributes.Normal)]
    [InlineData(FileAttributes.ReadOnly)] // As when another user of the machine was there first.
    public void ASecondCopyStaysOutUntilTheFirstHasEnded(FileAttributes attributes)
    {
        var folder = Directory.CreateTempSubdirectory("nimbara-").FullName;
        var file = Path.Combine(folder, "in-use");
        File.WriteAllText(file, "");
        File.SetAttributes(file, attributes);
        Assert.True(FolderClaim.TryTake(folder, out var first));
        Assert.False(FolderClaim.TryTake(folder, out _));

        first!.Dispose();
        Assert.True(FolderClaim.TryTake(folder, out var second));
        second!.Dispose();
        File.SetAttributes(file, FileAttributes.Normal);
        Directory.Delete(folder, recursive: true);
    }
}
