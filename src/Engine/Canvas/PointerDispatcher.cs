namespace Nimbara.Engine;

/// <summary>Tells the 2D tree what the pointers do.</summary>
internal sealed class PointerDispatcher
{
    public void Dispatch(InputState input) { }
}
