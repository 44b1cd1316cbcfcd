namespace Nimbara.Tasks;

/// <summary>An item that a task asks for, and whether the board has it. A tap shows how it is made.</summary>
public sealed class TaskItemFrame : Element
{
    public const float Side = 104;

    private static readonly Color missing = Color.Hex("DCE9EA");

    private readonly Shape ground = new() { Corner = 24, Fill = missing };
    private readonly Picture picture = new();
    private readonly CornerSign sign = new("Present") { Offset = new(40, -40) };

    public TaskItemFrame(ItemModel item) : base(item.ItemName)
    {
        Size = new Vector2(Side);
        AssetLoader.LoadItemSprite(picture, item);
        Components.Add(ground);
        Components.Add(Button);
        Children.Add([new Element("Picture") { Margin = 7, Components = { picture } }, sign]);
        IsGathered = false;
    }

    public Button Button { get; } = new();

    public bool IsGathered
    {
        set
        {
            ground.Fill = value ? Palette.OkGround : missing;
            picture.Color = Color.White.At(value ? 1 : 0.55f);
            sign.Show(value ? CornerSign.Complete : null);
        }
    }
}
