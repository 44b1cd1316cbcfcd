namespace Nimbara.UI.News;

/// <summary>The pop-up for news. Its size does not change when picture and text arrive.</summary>
public sealed class NewsTemplate : PopupFrame
{
    private const float PictureHeight = 560;
    private const string NoNews = "# No news today\nWhich, between us, took a good deal of work.";

    public NewsTemplate()
    {
        var button = new PushButton("Okay") { Size = new(0, 138), Label = { Style = TextStyles.BigButton } };
        var image = new Picture { Enabled = false };
        var text = new Label { Style = TextStyles.Body, Color = Palette.Text, Align = Side.TopLeft, Fit = LabelFit.Height };
        var news = new MarkdownAdapter { Source = NoNews, RenderSettings = DocumentSheet.Typography };
        var optional = new Words("", TextStyles.Label, Palette.Text2) { Active = false, Label = { Align = Side.Left } };
        var loadingImage = new Element("Loading picture") { IgnoresLayout = true, Margin = 0, Active = false, Components = { new LoadingDots() } };
        var loadingNews = new Element("Loading news") { Size = new(0, 400), Active = false, Components = { new LoadingDots() } };
        var pressDesk = new Element("Press desk")
        {
            IgnoresLayout = true, At = Side.Bottom, Size = new(430), Offset = new(0, -26), Components = { new Picture("characters/mandy_default") },
        };
        var area = new Element("Picture")
        {
            Components = { new Shape { Corner = 32, Fill = Fill.TopDown(Color.Hex("3FA0BE"), Color.Hex("A5DAD6")) }, new Mask(), new Column { FitHeight = true } },
            Children =
            {
                new Isobars(0.4f) { IgnoresLayout = true },
                pressDesk, loadingImage, new Element("News picture") { Size = new(0, PictureHeight), Components = { image } },
            },
        };
        Show(new Sheet("icons/news", "Officially", button)
        {
            Body =
            {
                Children =
                {
                    area,
                    optional,
                    new Element("News")
                    {
                        MinSize = new(0, 400), Components = { new Column { Stretch = true, FitHeight = true } },
                        Children = { loadingNews, new LinkedText(text) { Components = { news } } },
                    },
                },
            },
        }, button);
        news.RenderText();
        Components.Add(new NewsPopupView
        {
            NewsImage = image, NewsImageFitter = area.Add(new ImageNativeAspectWidthFitterUtil(image, area)), Markdown = news,
            OptionalText = optional.Label, NoImage = pressDesk, LoadingImage = loadingImage, LoadingNews = loadingNews,
        });
    }
}
