using Content.Levels;
using Content.Sounds;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Hangs the windows that a plan's links lead through: each opens as soon as somebody sets out on its link.</summary>
internal static class Sashes
{
    public static LevelWiring HangSashes(this LevelWiring wiring)
    {
        var links = wiring.Root.Parent!.Find("Links");
        foreach (var opening in wiring.Plan.Openings.Where(each => each.Kind == OpeningKind.Sash))
        {
            var sash = wiring.InOpening(opening.Id, Build(opening));
            sash.Add(
                new AnimPlayerLinkInitializer
                {
                    _trigger = sash.Require<TriggerBehaviour>(),
                    _links =
                    [
                        .. wiring
                            .Plan.Links.Where(link => link.Opens.Contains(opening.Id))
                            .SelectMany(link => (string[])[link.Id, $"{link.Id} back"])
                            .Select(name => links?.Find(name)?.Get<AnimPlayerLink>())
                            .OfType<AnimPlayerLink>(),
                    ],
                }
            );
        }

        return wiring;
    }

    private static SceneObject Build(PlanOpening opening)
    {
        var (root, hole) = (new SceneObject(opening.Id), opening.Hole);
        var leaves = DoorLeaves.Of(opening.Kind, hole);
        root.Add<NetworkObject>();
        root.Add<TriggerBehaviour>();
        root.Add(new DoorAnimator { _parts = leaves.Parts });
        var sound = root.AddEmitter(Emitters.Middle);
        (sound.Clip, sound.Transform.LocalPosition) = (PropSounds.Doors.Clip(leaves.Sound), new(0, 1, 0));
        root.Add(
            new Door
            {
                _openAnimationSeconds = leaves.Seconds,
                _doorColliderRoot = root.AddChild(leaves.Root),
                _audioSource = sound,
                _voidClearer = DoorTemplates.AddSwing(root, hole, leaves.Reach),
                _enableCollidersAfterVoidNaturallyClears = true,
            }
        );
        return root;
    }
}
