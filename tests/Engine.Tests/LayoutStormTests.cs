namespace Nimbara.Engine.Tests;

/// <summary>Only changed parts are laid out. After random changes, the result must equal a complete layout.</summary>
public sealed class LayoutStormTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element root = new("root") { Components = { new Canvas() } };
    private Random chance = new();
    private int count;

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhatIsLeftAloneStandsWhereItWould()
    {
        Scenes.Spawn(root);
        for (var seed = 0; seed < 60; seed++)
        {
            chance = new Random(seed);
            foreach (var child in root.Children)
                child.Destroy();
            for (var round = 0; round < 40; round++)
            {
                Change();
                player.Frame();
                var kept = Places();
                foreach (var element in All())
                    (element.NeedsLayout, element.NeedsLayoutBelow) = (true, true);
                player.Frame();
                Assert.Equal(Places(), kept);
            }
        }
    }

    private void Grow(Element parent)
    {
        var element = new Element($"{count++}")
        {
            At = new(chance.NextSingle(), 0.5f), Size = new(chance.Next(50, 600), chance.Next(50, 600)), Margin = Maybe() ? 10 : null,
            IgnoresLayout = Maybe(), Grow = Maybe() ? 1 : 0, MinSize = Maybe() ? new(300, 100) : default,
        };
        switch (chance.Next(5))
        {
            case 0: element.Add(new Column { FitHeight = Maybe(), FitWidth = Maybe(), Stretch = Maybe(), Spacing = 10 }); break;
            case 1: element.Add(new Row { FitHeight = Maybe(), FitWidth = Maybe(), Stretch = Maybe(), Padding = 20 }); break;
            case 2: element.Add(new Grid { FitHeight = Maybe(), Cell = new(120, 80) }); break;
            case 3: element.Add(new Label(Words()) { Fit = Fit(), MaxWidth = 400 }); break;
        }

        parent.Children.Add(element);
    }

    private void Change()
    {
        var (element, other) = (Pick(), Pick());
        if (element == root || chance.Next(3) == 0)
        {
            Grow(element);
            return;
        }

        switch (chance.Next(11))
        {
            case 0: element.Size = new(chance.Next(50, 600), chance.Next(50, 600)); break;
            case 1: element.Active = !element.Active; break;
            case 2: element.Get<Label>()?.Text = Words(); break;
            case 3: element.Get<Label>()?.Fit = Fit(); break;
            case 4: element.Get<Layout>()?.Padding = chance.Next(50); break;
            case 5: element.Get<Layout>()?.Enabled ^= true; break;
            case 6: element.IgnoresLayout = !element.IgnoresLayout; break;
            case 7: element.Margin = element.Margin is null ? 5 : null; break;
            case 8: element.SetParent(other.IsBelow(element) ? root : other); break;
            case 9: element.MoveToBack(); break;
            case 10: element.Destroy(); break;
        }
    }

    private bool Maybe() => chance.Next(3) == 0;

    private LabelFit Fit() => (LabelFit)chance.Next(4);

    private string Words() => string.Join(' ', Enumerable.Repeat("cloud", chance.Next(1, 30)));

    private Element Pick() => All() is var all ? all[chance.Next(all.Count)] : root;

    private List<Element> All()
    {
        List<Element> all = [root];
        for (var i = 0; i < all.Count; i++)
            all.AddRange(all[i].Children.OfType<Element>());
        return all;
    }

    private List<string> Places() => All().Where(static element => element.IsActiveInScene).Select(static element => string.Create(
        System.Globalization.CultureInfo.InvariantCulture, $"{element}: {element.LocalPosition.X:0}, {element.LocalPosition.Y:0}; {element.Width:0} x {element.Height:0}")).ToList();
}
