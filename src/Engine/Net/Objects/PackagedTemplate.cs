using Engine.Content;

namespace Engine.Net;

/// <summary>A template that is loaded from the content packages, and kept for as long as the session lasts.</summary>
public sealed class PackagedTemplate : NetworkTemplateSource
{
    [Serialized]
    internal AssetReference _reference = new();

    public AssetReference Reference => _reference;

    public override Guid Guid => Guid.Parse(_reference.AssetGuid);

    public static PackagedTemplate Of(AssetReference reference) => new() { _reference = reference };

    public override async Task<NetworkObject> LoadAsync(CancellationToken release)
    {
        var handle = await Application.Current.Content.LoadAsync<NetworkObject>(_reference, release);
        var template = handle.Value;
        release.Register(handle.Dispose);
        return template;
    }
}
