namespace Nimbara.Engine;

/// <summary>What the player's hands did since the last frame. Filled by the screen, read through <see cref="Pointer"/> and <see cref="Keys"/>.</summary>
internal sealed class InputState;
