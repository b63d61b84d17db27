using System.Collections.Immutable;
using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Loads and puts up the screens of the menus: some at once, the others while the player looks round.</summary>
public sealed class MenuScreens(
    AssetCache<UiView> templates,
    AssetLookup assetLookup,
    LoadingFacade loadingFacade,
    UiGraphRoot uiGraphRoot,
    Scope scope,
    ILogger logger
)
{
    private readonly ViewRegistry _registry = Application.Current.Views;

    /// <summary>Those that are not put up yet.</summary>
    private readonly OrderedDictionary<string, AssetReference> _waiting = [];

    /// <summary>Each lies over those before it, whichever is put up first.</summary>
    public ImmutableArray<string> Names { get; } =
    [.. templates.AllReferences.Select(each => NameOf(each, assetLookup))];

    /// <summary>Puts up those that are seen first. From then on any other is there as soon as somebody asks for it.</summary>
    public async Task PutUp(IReadOnlyCollection<string> first, TaskProgress progress)
    {
        foreach (var (name, reference) in Names.Zip(templates.AllReferences))
        {
            _waiting.Add(name, reference);
        }

        await progress.AddDependency("LOAD_UI", step => loadingFacade.Download(templates.AllReferences, step));
        await progress.AddDependency(
            "LOAD_UI",
            step => templates.Preload([.. first.Where(_waiting.ContainsKey).Select(name => _waiting[name])], step)
        );
        _registry.Missed += PutUp;
        scope.Own(Disposable.Create(() => _registry.Missed -= PutUp));
        foreach (var name in first)
        {
            PutUp(name);
            await Frame.Next(scope.Ending);
        }

        progress.ReportComplete();
    }

    /// <summary>Loads one in a frame and puts it up in the next, so that none is long.</summary>
    public async Task PutUpOthers()
    {
        while (_waiting.Count > 0)
        {
            templates.LoadAsset(_waiting.GetAt(0).Value);
            await Frame.Next(scope.Ending);
            if (_waiting.Count > 0)
            {
                PutUp(_waiting.GetAt(0).Key);
                await Frame.Next(scope.Ending);
            }
        }
    }

    private static string NameOf(AssetReference reference, AssetLookup lookup) =>
        lookup.TryGetShortId(lookup.GetNetworkAssetId(reference), out var id)
            ? id.Value!
            : throw new InvalidKeyException($"The screen {reference} has no name");

    private void PutUp(string name)
    {
        if (!_waiting.Remove(name, out var reference))
        {
            return;
        }

        UiView? view = null;
        try
        {
            view = templates.LoadAsset(reference).Instantiate();
            uiGraphRoot.RegisterUIView(view);
            if (view.SceneObject.Get<Is3DMenuTag>() is null)
            {
                var below = CountBelow(name);
                view.Transform.SetParentWithLocalIdentity(uiGraphRoot.UIViewsParent);
                view.SceneObject.SiblingIndex = below;
            }
            else
            {
                view.Transform.SetParentWithLocalIdentity(uiGraphRoot.Transform);
            }

            scope.SmartInject(view.SceneObject);
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "Caught exception while instantiating: {0}", name);
            view?.SceneObject.Destroy();
        }
    }

    private int CountBelow(string name)
    {
        var place = Names.IndexOf(name);
        return uiGraphRoot
            .UIViewsParent.SceneObject.Children.ToArray()
            .Count(child => child.Get<UiView>() is { } view && Names.IndexOf(view.ViewName) < place);
    }
}
