using ProtoBuf;

namespace Nimbara.Game.Tests.Core;

public sealed class LocalStorageTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly LocalStorageStateRepository repository = new();

    public LocalStorageTests() => Scenes.Spawn(new SceneObject { Components = { repository } });

    private string Folder => Path.Combine(player.DataFolder, "State");

    public void Dispose() => player.Dispose();

    [Fact]
    public void ARecordIsOneFileThatHoldsItsBareMessage()
    {
        Assert.Null(repository.Load<Boots>("Wellies"));
        repository.Save(new Boots { Pairs = 3 }, "Wellies");
        Assert.Equal([0x08, 0x03], File.ReadAllBytes(Path.Combine(Folder, "Wellies")));
        Assert.Equal(3, repository.Load<Boots>("Wellies")!.Pairs);

        repository.SetSavingAllowed(false);
        repository.Save(new Boots { Pairs = 4 }, "Wellies");
        Assert.Equal(3, repository.Load<Boots>("Wellies")!.Pairs);

        repository.DeleteAllState();
        Assert.Null(repository.Load<Boots>("Wellies"));
    }

    [Fact]
    public void ARecordThatCannotBeSavedCostsNeitherItselfNorTheOthers()
    {
        repository.Save(new Boots { Pairs = 1 }, "Torn");
        var error = Assert.Throws<AggregateException>(() => repository.SaveAll(new Dictionary<string, object>
        {
            ["Torn"] = new Torn(),
            ["Wellies"] = new Boots { Pairs = 2 },
        }));

        Assert.Contains("Torn", error.Message);
        Assert.Equal(1, repository.Load<Boots>("Torn")!.Pairs);
        Assert.Equal(2, repository.Load<Boots>("Wellies")!.Pairs);
        Assert.Equal(2, Directory.GetFiles(Folder).Length);
    }

    [Fact]
    public void WhatTheDiskRefusesIsSavedWithWhatComesNext()
    {
        Directory.CreateDirectory(Folder);
        var obstacle = Path.Combine(Folder, "new");
        File.WriteAllText(obstacle, "in the way");
        Assert.ThrowsAny<IOException>(() => repository.Save(new Boots { Pairs = 1 }, "Wellies"));

        File.Delete(obstacle);
        repository.Save(new Boots { Pairs = 2 }, "Slippers");
        Assert.Equal(1, repository.Load<Boots>("Wellies")!.Pairs);
    }

    /// <summary>A drive may drop out, or somebody tidies up.</summary>
    [Fact]
    public void WhatIsGoneFromTheDiskIsSavedWithWhatComesNext()
    {
        repository.Save(new Boots { Pairs = 1 }, "Wellies");
        var later = new LocalStorageStateRepository();
        Scenes.Spawn(new SceneObject { Components = { later } });
        later.Load<Boots>("Wellies");
        later.Save(new Boots { Pairs = 2 }, "Slippers");

        Directory.Delete(Folder, recursive: true);
        later.Save(new Boots { Pairs = 3 }, "Sandals");
        Assert.Equal([1, 2, 3], ((string[])["Wellies", "Slippers", "Sandals"]).Select(name => repository.Load<Boots>(name)!.Pairs));
    }

    [Fact]
    public void MessagesThatAreReadCanComeFromTheirPool()
    {
        Pool.RegisterTypeForProtobufDeserializingFromNamespace(typeof(Mitten).Namespace!);
        var used = new Mitten { Size = 7 };
        Pool.Return(used);
        Assert.Equal((0, 1), (used.Size, Pool.Count<Mitten>()));

        repository.Save(new Mitten { Size = 9 }, "Mitten");
        Assert.Same(used, repository.Load<Mitten>("Mitten"));
        Assert.Equal((9, 0), (used.Size, Pool.Count<Mitten>()));
        Assert.Equal(9, repository.Load<Mitten>("Mitten")!.Size);
        Assert.Throws<ArgumentException>(static () => Pool.RegisterTypeForProtobufDeserializing(typeof(Boots)));
    }

    [ProtoContract]
    public sealed class Mitten : IPoolable
    {
        [ProtoMember(1)]
        public int Size { get; set; }

        public void Reset() => Size = 0;
    }

    [ProtoContract]
    private sealed class Boots
    {
        [ProtoMember(1)]
        public int Pairs { get; set; }
    }

    [ProtoContract]
    private sealed class Torn
    {
        [ProtoMember(1)]
        public int Pairs
        {
            get => throw new IOException("The boots are torn.");
            set => _ = value;
        }
    }
}
