namespace Nimbara.Engine;

internal enum Hook
{
    Created,
    Enabled,
    Started,
    PhysicsStep,
    Update,
    LateUpdate,
    FocusGained,
    FocusLost,
    Disabled,
    Destroyed,
}
