namespace Nimbara.Engine;

public readonly record struct Border(float Width, Color Color);
