using Content.Baking;
using Content.Rigs;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Abilities;

/// <summary>The things as they are held, where a firearm's grip would be: tins in the fist, all else by what is on top.</summary>
[Package("Abilities")]
internal static class InHand
{
    /// <summary>The middle of a firearm's grip, as its origin sees it, and how that is raked.</summary>
    private static readonly Pose Fist = new(new(0, -0.044f, 0), Quaternion.Euler(16, 0));

    public static IReadOnlyDictionary<string, Entry<SceneObject>> Own { get; } = Each("Own", isOwn: true);
    public static IReadOnlyDictionary<string, Entry<SceneObject>> Others { get; } = Each("Others", isOwn: false);

    public static ViewSelector<Transform> Of(string name)
    {
        var others = Others[name].Value.Transform;
        return new(Own[name].Value.Transform, others, others);
    }

    private static Dictionary<string, Entry<SceneObject>> Each(string suffix, bool isOwn) =>
        Gadgets.Names.ToDictionary(
            name => name,
            name => new Entry<SceneObject>(
                () =>
                {
                    var (root, held) = (new SceneObject($"{name}InHand"), HeldAt(name));
                    var thing = root.AddChild(Gadgets.Build(name)).Transform;
                    thing.LocalPose = Fist * new Pose(new(0, -held.Height * held.Scale, 0), held.Turn);
                    thing.LocalScale = new(held.Scale);
                    if (isOwn)
                    {
                        root.MakeFirstPerson();
                    }

                    return root;
                },
                $"{name}{suffix}"
            )
        );

    /// <summary>Smaller than life, since a hand closes no further than round a grip, and so that more than its top is seen.</summary>
    private static (float Height, float Scale, Quaternion Turn) HeldAt(string name) =>
        name switch
        {
            "ShrapnelTin" or "FlashTin" => (0.05f, 0.62f, Quaternion.Identity),
            "CobbleKnife" => (-0.03f, 1, Quaternion.Euler(-90, 0)),
            "DeadAir" => (0.05f, 0.7f, Quaternion.Identity),
            "RallyFlag" => (0.8f, 0.5f, Quaternion.Identity),
            "DoorWarden" => (0.32f, 0.6f, Quaternion.Identity),
            "ListeningPost" => (0.49f, 0.6f, Quaternion.Identity),
            "ListeningPin" => (0.05f, 0.8f, Quaternion.Identity),
            "FieldKitchen" => (0.3f, 0.5f, Quaternion.Identity),
            "TripCharge" => (0.12f, 0.7f, Quaternion.Identity),
            _ => (0.36f, 0.55f, Quaternion.Identity),
        };
}
