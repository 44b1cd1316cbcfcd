namespace Nimbara.Game.Tests;

public sealed class CreatureInfoTests
{
    [Theory]
    [InlineData(1, 5)]
    [InlineData(2, 5)]
    [InlineData(6.5f, 6)]
    [InlineData(11, 8)]
    [InlineData(20, 10)]
    [InlineData(200, 10)]
    public void AGiantCostsTheMoreTheFartherAwayItIs(float away, int price)
    {
        using var player = new HeadlessPlayer();
        var panel = new CreatureInfoPanel();
        Scenes.Spawn(panel);
        var view = new CreatureView();
        Scenes.Spawn(new SceneObject("Creature") { LocalPosition = new(away, 30, 0), Components = { view } });
        var creature = new CreatureController();
        creature.Initialize(new CreatureModel());
        creature.BindView(view);
        Assert.Equal(price, panel.Get<CreatureInfoView>()!.GetAdaptiveDroneCost(creature));
    }
}
