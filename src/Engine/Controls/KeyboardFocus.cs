namespace Nimbara.Engine;

/// <summary>The text field that the keyboard writes into.</summary>
internal sealed class KeyboardFocus
{
    public TextField? Field { get; private set; }

    public void Move(TextField? to)
    {
        if (Field == to)
            return;
        var left = Field;
        Field = to;
        left?.EndEdit();
        // The end of the edit may have moved it again.
        if (to is not null && Field == to)
            to.BeginEdit();
    }

    public void Dispatch(InputState input)
    {
        foreach (var stroke in input.Strokes)
            Field?.Take(stroke);
    }
}
