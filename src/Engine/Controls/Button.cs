namespace Nimbara.Engine;

public sealed class Button : Control, IClick
{
    public ActionList Clicked { get; init; } = [];

    void IClick.OnClick(PointerEvent pointer)
    {
        if (IsUsable)
            Clicked.Invoke();
    }
}
