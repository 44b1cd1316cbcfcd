using System.Collections;

namespace Drennic.GameService;

/// <summary>Comes down from the upper edge, can be read, and goes up again. A conversation and the way out of it have room beside it.</summary>
public sealed class AchievementBanner : Element
{
    private const float Room = 156;
    private const float Gap = 14;
    private const float SlideTime = 0.4f;
    private const float TimeToRead = 4;

    public AchievementBanner(Achievement achievement) : base("Achievement")
    {
        (At, Size, Offset) = (Side.TopLeft, new Vector2(808, Room), new Vector2(32, Room));
        Components.Add(new Shape { Corner = 48, TakesTouches = true, Fill = Palette.Ink.At(0.94f), Border = new(4, Palette.Yellow), Shadow = new(new(0, -14), 16, Palette.Shade.At(0.28f)) });
        Components.Add(new Slide());
        Children.Add(
        [
            new Element("Badge") { At = Side.Left, Size = new(132), Offset = new(16, 0), Components = { new Picture($"badges/{achievement.AchievementId}") } },
            new Element("Words")
            {
                Margin = new(164, 0, 28, 0), Components = { new Column { Align = Side.Left, Stretch = true } },
                Children =
                {
                    new Words(achievement.DisplayName, TextStyles.Item, Color.White) { Label = { Align = Side.Left } },
                    new Words(achievement.Description, TextStyles.Label with { Weight = Weight.Medium }, Palette.Text2OnDark) { Label = { Align = Side.Left } },
                },
            },
        ]);
    }

    /// <summary>A tap sends it back early.</summary>
    private sealed class Slide : Component, IClick
    {
        void IClick.OnClick(PointerEvent pointer)
        {
            StopRoutines();
            Run(Go());
        }

        protected override void OnCreated()
        {
            Sounds.Play("new-progression");
            Run(ComeAndGo());
        }

        private IEnumerator ComeAndGo()
        {
            Element.OffsetYTo(-Gap, SlideTime).Ease(Ease.OutBack).RealTime();
            yield return Wait.RealSeconds(SlideTime + TimeToRead);
            yield return Go();
        }

        private IEnumerator Go()
        {
            Element.OffsetYTo(Room, SlideTime).Ease(Ease.InCubic).RealTime();
            yield return Wait.RealSeconds(SlideTime);
            Owner.Destroy();
        }
    }
}
