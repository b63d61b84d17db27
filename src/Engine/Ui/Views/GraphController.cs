/*
 * Keeps one node of a graph active and the registry's views in step with it. Messages, the back
 * key and direct calls all end in GoToNode, which hides what the new node lacks, shows what it
 * lists and then announces the arrival. A view that wakes late is shown if the active node names
 * it.
 */
using System.Reactive.Subjects;
using Engine.Content;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Walks a navigation graph, showing the views of its active node and hiding those of the one before.</summary>
public sealed class GraphController : Component
{
    private const string GoToPrefix = "GoTo ";

    private readonly Subject<NavigationNode> _arrivals = new();

    [field: Serialized]
    public NavigationGraph Graph { get; set; } = null!;

    public NavigationNode? ActiveNode { get; private set; }
    public NavigationNode? PreviousNode { get; private set; }

    /// <summary>Every move, also one to the node that was active already.</summary>
    public IObservable<NavigationNode> Arrivals => _arrivals;

    public void GoToNode(NavigationNode node)
    {
        // Both nodes are set before any view is touched, so code that runs as views change sees
        // the new place. Going to the active node again keeps PreviousNode.
        var left = ActiveNode;
        (PreviousNode, ActiveNode) = (left == node ? PreviousNode : left, node);
        // From views Top and Shop to Top and Bag, only Shop is hidden, so Top does not flicker.
        foreach (var view in left?.Views.Except(node.Views) ?? [])
        {
            Application.Views.Hide(view);
        }

        // A view may send the graph on as it appears.
        foreach (var view in node.Views.TakeWhile(_ => ActiveNode == node))
        {
            Application.Views.Show(view);
        }

        // If a view led elsewhere meanwhile, that inner move has announced itself and this one
        // stays silent.
        if (ActiveNode == node)
        {
            _arrivals.OnNext(node);
        }
    }

    protected override void Awake()
    {
        Application.Views.Messages.Subscribe(OnMessage).AddTo(this);
        Application.Views.Added += ShowIfWanted;
    }

    protected override void Start()
    {
        // A node chosen before Start is kept, and an empty graph leaves none active.
        if (ActiveNode is null && Graph.Nodes is [var first, ..])
        {
            GoToNode(first);
        }
    }

    protected override void Update()
    {
        if (Application.Ui.Focus.WasBackPressed && ActiveNode?.Back is { } back)
        {
            GoTo(back);
        }
    }

    protected override void OnDestroy() => Application.Views.Added -= ShowIfWanted;

    private void ShowIfWanted(UiView view)
    {
        if (ActiveNode?.Views.Contains(view.ViewName) == true)
        {
            view.Show();
        }
    }

    private void OnMessage(GameEventMessage message)
    {
        // A node's own exits win over the prefix; otherwise "GoTo TeamSelect" looks for
        // "TeamSelect".
        if (ActiveNode is not null && ActiveNode.Exits.TryGetValue(message.EventName, out var target))
        {
            GoTo(target);
        }
        else if (message.EventName.StartsWith(GoToPrefix, StringComparison.Ordinal))
        {
            GoTo(message.EventName[GoToPrefix.Length..]);
        }
    }

    private void GoTo(string name)
    {
        if (Graph.Find(name) is { } node)
        {
            GoToNode(node);
        }
        else
        {
            Application.Log.Error(
                $"The graph '{Graph.Name}' has no node '{name}'; it stays at '{ActiveNode?.Name}'.",
                this
            );
        }
    }
}
