using Engine.Scenes;

namespace Engine.Diagnostics;

public enum LogKind
{
    Plain,
    Warning,
    Error,
    Exception,
}

/// <summary>One line of the log, and the object that it is about.</summary>
public readonly record struct LogLine(LogKind Kind, string Message, Exception? Exception, EngineObject? Context)
{
    public bool IsFailure => Kind >= LogKind.Error;

    public override string ToString()
    {
        var kind = Kind == LogKind.Plain ? "" : $"{Kind}: ";
        var place = Context is null ? "" : $" [{Context}]";
        return Exception is null ? $"{kind}{Message}{place}" : $"{kind}{Exception}{place}";
    }
}
