using Engine.Content;

namespace Engine.Net;

/// <summary>Where a template that can be spawned comes from.</summary>
[Serialized]
public abstract class NetworkTemplateSource
{
    public abstract Guid Guid { get; }

    /// <summary>Gets the template, and holds on to it until <paramref name="release"/> is cancelled.</summary>
    public abstract Task<NetworkObject> LoadAsync(CancellationToken release);
}
