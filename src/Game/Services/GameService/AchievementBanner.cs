using System.Collections;

namespace Drennic.GameService;

/// <summary>Comes down from the upper edge, can be read, and goes up again.</summary>
public sealed class AchievementBanner : Element
{
    private const float Room = 190;
    private const float SlideTime = 0.4f;
    private const float TimeToRead = 4;

    public AchievementBanner(Achievement achievement) : base("Achievement")
    {
        (At, Size, Offset) = (Side.Top, new Vector2(940, Room), new Vector2(0, Room));
        Components.Add(new Shape { Corner = 48, Fill = Palette.Ink.At(0.94f), Border = new(4, Palette.Yellow), Shadow = new(new(0, -14), 16, Palette.Shade.At(0.28f)) });
        Components.Add(new Slide());
        Children.Add(
        [
            new Element("Badge") { At = Side.Left, Size = new(150), Offset = new(24, 0), Components = { new Picture($"badges/{achievement.AchievementId}") } },
            new Element("Words")
            {
                Margin = new(198, 26, 36, 22), Components = { new Column { Spacing = 2, Stretch = true } },
                Children =
                {
                    new Words(achievement.DisplayName, TextStyles.Panel, Color.White) { Label = { Align = Side.Left } },
                    new Words(achievement.Description, TextStyles.Label with { Weight = Weight.Medium }, Palette.Text2OnDark) { Label = { Align = Side.Left } },
                },
            },
        ]);
    }

    private sealed class Slide : Component
    {
        protected override void OnCreated()
        {
            Sounds.Play("new-progression");
            Run(ComeAndGo());
        }

        private IEnumerator ComeAndGo()
        {
            Element.OffsetYTo(-62, SlideTime).Ease(Ease.OutBack).RealTime();
            yield return Wait.RealSeconds(SlideTime + TimeToRead);
            Element.OffsetYTo(Room, SlideTime).Ease(Ease.InCubic).RealTime();
            yield return Wait.RealSeconds(SlideTime);
            Owner.Destroy();
        }
    }
}
