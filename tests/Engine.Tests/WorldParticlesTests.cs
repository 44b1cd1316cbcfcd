namespace Nimbara.Engine.Tests;

public sealed class WorldParticlesTests
{
    [Fact]
    public void TheyLeaveTheDiceOfTheGameAlone() => Assert.Equal(RollAfter(particles: 0), RollAfter(particles: 100));

    private static float RollAfter(float particles)
    {
        using var player = new HeadlessPlayer(new HeadlessOptions { Seed = 1 });
        Scenes.Spawn(new SceneObject("Mist") { Components = { new WorldParticles { RateOverTime = particles } } });
        player.Pass(1);
        return Chance.Value;
    }
}
