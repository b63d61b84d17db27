using System.Diagnostics.CodeAnalysis;
using System.Reactive.Subjects;
using Engine.Async;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The one way into the graph of the menus: its nodes, its views by name, and where they are put.</summary>
public sealed class UiGraphRoot : Component
{
    [Serialized]
    internal RectTransform _uiViewsParent = null!;

    [Serialized]
    internal RectTransform _backgroundParent = null!;

    [Serialized]
    internal GraphController _graphController = null!;

    private readonly Dictionary<string, UiView> _uiViewLookup = [];
    private readonly Subject<NavigationNode> _goToNodeCommand = new();

    public RectTransform UIViewsParent => _uiViewsParent;
    public RectTransform BackgroundParent => _backgroundParent;
    public GraphController GraphController => _graphController;

    /// <summary>The node that the progression screens return to. They set it themselves.</summary>
    public NavigationNode? PreviousProgressionNode { get; set; }

    public NavigationNode? GetNode(string name) => _graphController.Graph.Find(name);

    /// <inheritdoc cref="SafeGoToNode(NavigationNode)"/>
    public void SafeGoToNode(string name)
    {
        if (GetNode(name) is not { } node)
        {
            Application.Log.Error($"SafeGoToNode node not found {name}", this);
            return;
        }

        SafeGoToNode(node);
    }

    /// <summary>Moves a frame later, also to the node that is active. Of several requests in a row only the last counts.</summary>
    public void SafeGoToNode(NavigationNode node) => _goToNodeCommand.OnNext(node);

    /// <summary>False at once if there is no such node; cancelled if the menus end first.</summary>
    public async Task<bool> WaitForActiveNode(string name)
    {
        if (GetNode(name) is not { } node)
        {
            Application.Log.Error($"WaitForActiveNode node not found {name}", this);
            return false;
        }

        await Frame.Until(() => _graphController.ActiveNode == node, DestroyToken);
        return true;
    }

    public void RegisterUIView(UiView view) => _uiViewLookup.Add(view.ViewName, view);

    public UiView GetUIView(string name) =>
        TryGetUIView(name, out var view)
            ? view
            : throw new InvalidOperationException($"Couldn't find view with name: {name}");

    public bool TryGetUIView(string name, [MaybeNullWhen(false)] out UiView view)
    {
        Application.Views.Demand(name);
        return _uiViewLookup.TryGetValue(name, out view);
    }

    protected override void Awake() =>
        _goToNodeCommand.DebounceFrames().Subscribe(_graphController.GoToNode).AddTo(this);
}
