using System.Diagnostics.CodeAnalysis;
using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// Loads the level of the match configuration that the session's scene names, and publishes that configuration.
/// The level stays until the scope ends, so that the session is shut down while its objects are still there.
/// </summary>
public sealed class NetworkSceneManager(
    AssetLookup assetLookup,
    LoadingFacade loadingFacade,
    Locator<MatchConfig> matchConfigLocator,
    Scope scope
) : INetworkSceneManager, IDisposable
{
    private readonly Application _application = Application.Current;
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly Dictionary<Guid, NetworkObject> _networkObjects = [];
    private readonly TaskCompletionSource _loaded = new();

    /// <summary>Ends when the level is in, and fails as soon as it is known that it never will be.</summary>
    public Task Loaded => _loaded.Task;

    public void Initialize(NetworkRunner runner) => RunAsync(runner).Forget();

    public void Shutdown(NetworkRunner runner) { }

    public bool IsReady(NetworkRunner runner) => Loaded.IsCompletedSuccessfully;

    public bool TryResolveSceneObject(
        NetworkRunner runner,
        Guid guid,
        [NotNullWhen(true)] out NetworkObject? instance
    ) => _networkObjects.TryGetValue(guid, out instance);

    public void Dispose()
    {
        _compositeDisposable.Dispose();
        _networkObjects.Clear();
    }

    private async Task RunAsync(NetworkRunner runner)
    {
        try
        {
            // A client hears which level it is only when it has been let in.
            await Frame.Until(() => runner.CurrentScene.IsValid, scope.Ending);
            await LoadScene(runner, scope.Ending);
        }
        catch (Exception exception) when (!scope.Ending.IsCancellationRequested)
        {
            _loaded.SetException(exception);
            return;
        }

        _loaded.SetResult();
    }

    private async Task LoadScene(NetworkRunner runner, CancellationToken cancellation)
    {
        if (!assetLookup.TryGetAssetReference(new NetworkAssetId((int)runner.CurrentScene.Raw), out var reference))
        {
            throw new KeyNotFoundException($"Unknown SceneReference: {runner.CurrentScene}");
        }

        runner.NotifySceneLoadStart();
        LightmapSettingsUtils.UnloadLightmapsAndLightProbes();
        var config = (await Hold(reference).LoadAssetAsync<MatchConfigAsset>(cancellation)).MatchConfig;
        var scene = await Hold(config.Scene).LoadSceneAsync(SceneLoadMode.Additive, cancellation);
        _application.Scenes.Active = scene;
        foreach (var root in scene.Roots.ToArray())
        {
            root.GetAllInChildren<NetworkObject>(includeInactive: true)
                .ForEach(found => _networkObjects.Add(found.Guid, found));
            if (root.Get<SmartInjectionRoot>() is { } injection)
            {
                scope.InjectAll(injection);
            }
        }

        runner.RegisterSceneObjects(_networkObjects.Values);
        runner.NotifySceneLoadDone();
        matchConfigLocator.SetInstance(config);
    }

    private LoadingFacade.Handle Hold(AssetReference reference)
    {
        var handle = loadingFacade.GetLoadHandle(reference);
        _compositeDisposable.Add(handle);
        return handle;
    }
}
