using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A failure together with the object that it belongs to. It reads like the failure itself.</summary>
public sealed class EngineContextException(EngineObject context, Exception innerException)
    : Exception(innerException.Message, innerException)
{
    public EngineObject Context { get; } = context;

    public override string ToString() => InnerException!.ToString();
}
