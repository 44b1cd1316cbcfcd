namespace Nimbara.HelpDesk;

/// <summary>A question. A tap unfolds its answer, or folds it up again.</summary>
public sealed class FaqCard : Card
{
    private const float FoldTime = 0.25f;

    private readonly Element answer, arrow;
    private readonly Words asked;

    public FaqCard(HelpQuestion question) : base(question.Question)
    {
        var person = HelpDeskContent.Find(question.By);
        asked = new Words(question.Question, TextStyles.Row, Palette.Text) { Grow = 1, Label = { Align = Side.Left } };
        Components.Add(new Column { Padding = new(32, 0, 24, 0), Stretch = true, FitHeight = true });
        arrow = new Element("Arrow") { Size = new(44), Angle = -90, Components = { new Picture("icons/next") { Color = Palette.Text2 } } };
        answer = new Element("Answer")
        {
            Active = false, Components = { new Row { Padding = new(0, 0, 8, 32), Spacing = 24, Align = Side.BottomLeft, FitHeight = true } },
            Children =
            {
                new Portrait(person.GetExpressionName(ExpressionType.Happy), 108, person.UIColor),
                new Element("Bubble")
                {
                    Grow = 1,
                    Components = { new ChatBubble { Color = person.UIColor }, new Column { Padding = new(32, 22, 32, 26), Spacing = 4, Stretch = true, FitHeight = true } },
                    Children =
                    {
                        new Words(person.DisplayName, TextStyles.Label with { Size = 28 }, person.NameColor) { Label = { Align = Side.Left } },
                        new Words(question.Answer, TextStyles.Body with { Size = 34, Line = 46 }, Palette.Text) { Label = { Align = Side.Left } },
                    },
                },
            },
        };
        Children.Add(
        [
            new Element("Question")
            {
                MinSize = new(0, 112),
                Components = { new Button { Clicked = { Fold } }, new Shape { Fill = Color.Clear, TakesTouches = true }, new Row { Padding = new(0, 24), Spacing = 24, Align = Side.Left, FitHeight = true } },
                Children = { asked, arrow },
            },
            answer,
        ]);
    }

    private void Fold()
    {
        Sounds.Play("tab");
        answer.Active = !answer.Active;
        asked.Label.Style = TextStyles.Row with { Weight = answer.Active ? Weight.Bold : Weight.Medium };
        if (answer.Active)
            GetInParents<ScrollView>()?.Reveal(this);
        Tweens.To(() => arrow.Angle, value => arrow.Angle = value, answer.Active ? 90 : -90, FoldTime).Owner(arrow);
    }
}
