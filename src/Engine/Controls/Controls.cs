// The surface of the controls. Each class moves to a file of its own with its behaviour.
using System.Numerics;

namespace Nimbara.Engine;

public enum ControlState
{
    Normal,
    Hover,
    Pressed,
    Off,
}

/// <summary>Something that the player uses. Its look listens to <see cref="StateChanged"/>.</summary>
public abstract class Control : Component
{
    /// <summary>The own switch; groups above count as well, see <see cref="State"/>.</summary>
    public bool Interactable { get; set; } = true;
    public ControlState State { get; private protected set; }
    public event Action<ControlState>? StateChanged;
    private protected void TellState() => StateChanged?.Invoke(State);
}

public sealed class Button : Control
{
    public ActionList Clicked { get; init; } = [];
}

public sealed class Toggle : Control
{
    public bool IsOn { get; set; }
    public event Action<bool>? Changed;
    public void SetQuietly(bool isOn) => throw new NotImplementedException();
    private void Tell() => Changed?.Invoke(IsOn);
}

public sealed class Slider : Control
{
    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool WholeNumbers { get; set; }
    public float Value { get; set; }
    /// <summary>Moved along the element; stretched from the left when <see cref="Bar"/> is set.</summary>
    public Element? Knob { get; set; }
    public Element? Bar { get; set; }
    public event Action<float>? Changed;
    public void SetQuietly(float value) => throw new NotImplementedException();
    private void Tell() => Changed?.Invoke(Value);
}

public sealed class TextField : Control
{
    public Label? Label { get; set; }
    public Label? Placeholder { get; set; }
    public string Text { get; set; } = "";
    /// <summary>Longest text; 0 for no limit.</summary>
    public int Limit { get; set; }
    public bool IsFocused => throw new NotImplementedException();
    public event Action<string>? Changed;
    public event Action<string>? EditEnded;
    public event Action<string>? Submitted;
    public void SetQuietly(string text) => throw new NotImplementedException();
    public void Focus() => throw new NotImplementedException();
    private void Tell() { Changed?.Invoke(Text); EditEnded?.Invoke(Text); Submitted?.Invoke(Text); }
}

public sealed class DropDown : Control
{
    public List<string> Options { get; init; } = [];
    public int Value { get; set; }
    public Label? Label { get; set; }
    public event Action<int>? Changed;
    public void SetQuietly(int value) => throw new NotImplementedException();
    private void Tell() => Changed?.Invoke(Value);
}

/// <summary>Shows a part of <see cref="Content"/>, its child, moved by dragging and the wheel.</summary>
public sealed class ScrollView : Control
{
    public Element? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Inertia { get; set; } = true;
    /// <summary>0 to 1 from the left and from the bottom.</summary>
    public Vector2 Position { get; set; }
    public Vector2 Velocity { get; set; }
    public event Action<Vector2>? Moved;
    public void SetQuietly(Vector2 position) => throw new NotImplementedException();
    private void Tell() => Moved?.Invoke(Position);
}
