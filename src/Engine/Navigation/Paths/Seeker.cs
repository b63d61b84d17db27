using Engine.Content;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Asks for one character's paths, one at a time, and runs the modifiers on its object over them.</summary>
public sealed class Seeker : Component
{
    private readonly List<IPathModifier> _modifiers = [];
    private NavigationPath? _current;
    private Action<NavigationPath>? _completed;

    /// <summary>One bit for each tag that its paths may enter.</summary>
    [field: Serialized]
    public int AllowedTags { get; set; } = -1;

    [field: Serialized]
    public uint[] TagPenalties { get; set; } = [];

    /// <summary>False from a request until just before its callback.</summary>
    public bool IsDone => _current is null or { IsDone: true };

    public NavigationPath StartPath(Vector3 start, Vector3 target, Action<NavigationPath>? completed = null)
    {
        var path = Application.Navigation.Rent<NavigationPath>();
        path.Setup(start, target);
        return StartPath(path, completed);
    }

    /// <summary>Cancels the request that is under way, and starts this one with the seeker's tags.</summary>
    public NavigationPath StartPath(NavigationPath path, Action<NavigationPath>? completed = null)
    {
        CancelCurrentPathRequest();
        (path.AllowedTags, path.TagPenalties, path.Seeker) = (AllowedTags, TagPenalties, this);
        (_current, _completed) = (Application.Navigation.Start(path), completed);
        return path;
    }

    public void CancelCurrentPathRequest()
    {
        _current?.Cancel();
        (_current, _completed) = (null, null);
    }

    internal void Receive(NavigationPath path)
    {
        var completed = _completed;
        (_current, _completed) = (null, null);
        _modifiers.Clear();
        foreach (var modifier in SceneObject.Collect(_modifiers))
        {
            if (!path.HasError && ((Component)modifier).Enabled)
            {
                modifier.Apply(path);
            }
        }

        completed?.Invoke(path);
    }

    protected override void OnDisable() => CancelCurrentPathRequest();
}
