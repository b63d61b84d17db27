using System.Diagnostics.CodeAnalysis;
using Engine.Async;
using Engine.Content;

namespace Engine.Net;

/// <summary>The templates that a session can spawn. Every peer has to register the same ones.</summary>
public sealed class NetworkTemplateTable : IDisposable
{
    private readonly Dictionary<NetworkTemplateId, Guid> _registered = [];
    private readonly Dictionary<NetworkTemplateId, NetworkObject> _templates = [];
    private readonly Dictionary<NetworkObject, NetworkTemplateId> _ids = [];
    private readonly CancellationTokenSource _release = new();
    private int _loading;

    /// <summary>While it is, a client takes no snapshots.</summary>
    public bool IsLoading => _loading > 0;

    /// <summary>Begins to load the template, unless it is registered already. A load that fails is logged.</summary>
    public NetworkTemplateId Register(NetworkTemplateSource source)
    {
        var id = NetworkTemplateId.Of(source.Guid);
        if (_registered.TryAdd(id, source.Guid))
        {
            LoadAsync(id, source).Forget();
        }
        else if (_registered[id] != source.Guid)
        {
            throw new InvalidOperationException(
                $"The templates {source.Guid} and {_registered[id]} would both be {id}; rename one."
            );
        }

        return id;
    }

    /// <summary>False for an unknown id, and until the template is loaded.</summary>
    public bool TryGetTemplate(NetworkTemplateId id, [NotNullWhen(true)] out NetworkObject? template) =>
        _templates.TryGetValue(id, out template);

    /// <summary>A template of the content that the session has loaded, as it has all that are registered before a match begins.</summary>
    public NetworkObject Get(AssetReference<NetworkObject> reference) =>
        TryGetTemplate(NetworkTemplateId.Of(Guid.Parse(reference.AssetGuid)), out var template)
            ? template
            : throw new InvalidOperationException($"{reference} is not among the session's loaded templates.");

    public bool TryGetId(NetworkObject template, out NetworkTemplateId id) => _ids.TryGetValue(template, out id);

    public void Dispose() => _release.Cancel();

    private async Task LoadAsync(NetworkTemplateId id, NetworkTemplateSource source)
    {
        _loading++;
        try
        {
            var template = await source.LoadAsync(_release.Token);
            (_templates[id], _ids[template]) = (template, id);
        }
        finally
        {
            _loading--;
        }
    }
}
