using Engine.Content;

namespace Engine.Net;

/// <summary>A template that is in memory already. Its name stands for its GUID unless it was given one.</summary>
public sealed class ResidentTemplate : NetworkTemplateSource
{
    [Serialized]
    internal NetworkObject _template = null!;

    public override Guid Guid => _template.Guid;

    public static ResidentTemplate Of(NetworkObject template) => new() { _template = template };

    public override Task<NetworkObject> LoadAsync(CancellationToken release) => Task.FromResult(_template);
}
