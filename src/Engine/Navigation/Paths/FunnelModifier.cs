using Engine.Content;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Pulls a path tight, so that its points are the corners to walk round and both ends of each link.</summary>
public class FunnelModifier : Component, IPathModifier
{
    private readonly Funnel _funnel = new();

    /// <summary>Adds a point at each gate, so that the path follows the ground's height.</summary>
    [field: Serialized]
    public bool SplitAtEveryPortal { get; set; }

    public void Apply(NavigationPath path)
    {
        if (path.Nodes.Count > 0)
        {
            _funnel.Pull(path, GetShrinkAmount(), SplitAtEveryPortal);
        }
    }

    /// <summary>Metres to keep from corners, as far as each passage allows; at most to its middle.</summary>
    public virtual float GetShrinkAmount() => 0;
}
