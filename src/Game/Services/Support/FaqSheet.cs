namespace Nimbara.HelpDesk;

/// <summary>What people ask, and who of the office knows.</summary>
public sealed class FaqSheet : Sheet
{
    public FaqSheet(HelpDeskContent content, Action write) : base(
        "icons/help", "Somebody will know",
        new PushButton("Write to us") { Size = new(0, 138), Label = { Style = TextStyles.BigButton }, Icon = "icons/chat", Clicked = { write } })
    {
        var list = new Element("Questions") { Components = { new Column { Spacing = 16, Stretch = true, FitHeight = true } } };
        foreach (var question in content.Questions)
            list.Children.Add(new FaqCard(question));
        Body.Children.Add(list);
    }
}
