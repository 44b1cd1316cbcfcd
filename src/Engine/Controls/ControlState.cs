namespace Nimbara.Engine;

public enum ControlState
{
    Normal,
    Hover,
    Pressed,
    Off,
}
