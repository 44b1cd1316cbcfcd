namespace Nimbara.Engine;

public readonly record struct LogLine(LogLevel Level, string Text, string? Stack);
