using ProtoBuf;

namespace Nimbara.Game.Tests.State;

public sealed class RecordedFilesTests
{
    [Fact]
    public void ReadsAndWritesWhatAnotherEncoderWrote()
    {
        using var game = new Progress(zone: TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-8), "west", "west"));

        game.LoadRecorded();
        game.Player.Wait(game.Manager.SaveAll());

        Assert.All(game.Manager.Records, record => Assert.Equal(BytesOf(Progress.Recorded(record.Key)), BytesOf(game.FileOf(record.Key))));
        Assert.DoesNotContain(game.Player.LogLines, line => line.Level > LogLevel.Information);
    }

    [Theory]
    [InlineData("LocalSettings", typeof(V1.LocalSettings))]
    [InlineData("MergeGrid", typeof(V1.StorageWrapper))]
    [InlineData("TestObjectList", typeof(V1.Test.TestObjectList))]
    [InlineData("TestPrimitiveList", typeof(V1.Test.TestPrimitiveList))]
    public void KeepsEveryByte(string name, Type type)
    {
        var recorded = File.ReadAllBytes(Progress.Recorded(name));

        var message = Serializer.NonGeneric.Deserialize(type, new MemoryStream(recorded));

        Assert.Equal(Convert.ToHexString(recorded), Progress.Encode(message));
    }

    /// <summary>Compares only the record in an envelope. The rest of it differs with every save.</summary>
    private static string BytesOf(string file)
    {
        var bytes = File.ReadAllBytes(file);
        if (Path.GetFileNameWithoutExtension(file) is not ("MergeGrid" or "Currency" or "Story"))
            return Convert.ToHexString(bytes);
        var envelope = Serializer.Deserialize<V1.StorageWrapper>(new MemoryStream(bytes));
        return Progress.Encode(envelope.MergeGrid ?? envelope.Currency ?? (object?)envelope.Story!);
    }
}
