using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Tells links what has to open before somebody can take them, such as a window.</summary>
public sealed class AnimPlayerLinkInitializer : Component
{
    /// <summary>Without one, that of the door which stands nearest.</summary>
    [Serialized]
    internal TriggerBehaviour? _trigger;

    /// <summary>Where to look for the door, in place of the middle of the link.</summary>
    [Serialized]
    internal Transform? _doorLocationOverride;

    [Serialized]
    internal AnimPlayerLink[] _links = [];

    public void Initialize()
    {
        foreach (var link in _links)
        {
            if (link.IsAlive())
            {
                link.SetupOnTraversalTrigger(_trigger ?? FindClosestDoor(link));
            }
        }
    }

    private TriggerBehaviour? FindClosestDoor(AnimPlayerLink link)
    {
        var place = _doorLocationOverride?.Position ?? (link.StartPosition + link.EndPosition) / 2;
        if (DoorLinkInitializer.FindClosestDoor(Application, place) is { } door)
        {
            return door.SceneObject.Get<TriggerBehaviour>();
        }

        Application.Log.Warning(
            $"AnimPlayerLinkInitializer.FindClosestDoor: {Name} could not find nearest locked window (door)!",
            this
        );
        return null;
    }
}
