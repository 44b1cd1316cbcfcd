namespace Nimbara.UI.Look;

/// <summary>A new level, with half of the office looking over its edge.</summary>
public sealed class LevelUpMoment : Element
{
    private const float RiseTime = 0.4f;
    private const float Between = 0.09f;
    private const float ComeTime = 0.35f;
    private const float ReturnTime = 0.3f;

    private readonly LevelMedal medal = new() { Offset = new(0, Night.Middle) };
    private readonly Night night = new() { Rings = { LocalScale = new(0.9f) } };
    private readonly (Element Whole, Picture Face)[] guests = [Guest(new(-226, 462), 13), Guest(new(226, 462), -13), Guest(new(0, 590), 0)];
    private readonly Label note = new() { Style = TextStyles.Body with { Size = 40, Line = 54 }, Color = Color.White, Align = Side.Center, Fit = LabelFit.Shrink };
    private readonly LevelGifts gifts = new() { Size = new(900, 160), Offset = new(0, -506), Ground = Palette.Foam };
    private readonly PushButton claim = new("Claim") { Size = new(540, 146), Offset = new(0, -755), Label = { Style = TextStyles.BigButton } };
    private readonly Element[] parts;

    public LevelUpMoment() : base("Level up")
    {
        var (left, right) = (Cloud(new(-290, 196), 400), Cloud(new(296, 188), 380));
        var words = new Element("Note") { Size = new(840, 116), Offset = new(0, -316), Components = { note } };
        parts = [left, right, .. guests.Select(static guest => guest.Whole), words, gifts, claim];
        Margin = 0;
        Components.Add(new Button { Clicked = { () => Tweens.Complete(this) } });
        Children.Add([night, .. guests.Select(static guest => guest.Whole), left, right, medal, words, gifts, claim, new Element("Confetti") { Offset = new(0, Night.Middle), Children = { new Confetti() } }]);
    }

    /// <summary>The player takes what the level gives. Called once the medal is back in the top bar.</summary>
    public required Action Claimed { get; init; }

    /// <summary>All in about a second; a tap beside the button brings everything at once.</summary>
    public void Show(int level, IEnumerable<Reward> rewards)
    {
        var said = LevelNote.Of(level);
        var (left, right) = said.Guests(level);
        foreach (var (guest, who) in guests.Zip([left, right, said.Who]))
            guest.Face.Key = $"characters/{who}_happy";
        note.Text = said.Text;
        gifts.Show(rewards);
        medal.Rise(level, RiseTime, this);
        for (var i = 0; i < parts.Length; i++)
            Come(parts[i], RiseTime / 2 + i * Between);
        claim.Clicked.Add(Claim);
    }

    private void Claim()
    {
        claim.Clicked.Remove(Claim);
        Tweens.Complete(this);
        foreach (var part in parts)
            part.Get<Group>()!.FadeTo(0, ReturnTime / 2).RealTime();
        medal.Return(ReturnTime);
        Tweens.Delayed(ReturnTime, Claimed).Owner(medal).RealTime();
    }

    private void Come(Element part, float delay)
    {
        var group = part.Get<Group>() ?? part.Add(new Group());
        var place = part.Offset;
        group.Opacity = 0;
        part.Offset -= new Vector2(0, 120);
        group.FadeTo(1, ComeTime / 2).Delay(delay).Owner(this).RealTime();
        part.OffsetTo(place, ComeTime).Delay(delay).Ease(Ease.OutBack).Owner(this).RealTime();
    }

    private static (Element Whole, Picture Face) Guest(Vector2 place, float angle)
    {
        var face = new Picture();
        return (new Element("Guest") { Size = new(400), Offset = place, Angle = angle, Components = { face } }, face);
    }

    private static Element Cloud(Vector2 place, float width) => new("Cloud")
    {
        Size = new(width, width * 0.52f), Offset = place,
        Components = { new Picture("board/cloud") { Color = Color.Hex("DDF3F1"), Shadow = new(new(0, -16), 14, Palette.Shade.At(0.3f)) } },
        Children =
        {
            new Element { Size = new(0.86f * width, 0.4f * width), Offset = new(0, 0.05f * width), Components = { new Picture("board/cloud") { Color = Color.White } } },
        },
    };
}
