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
                    var root = new SceneObject($"{name}InHand");
                    root.AddChild(Gadgets.Build(name)).Transform.LocalPose = Fist * Held(name);
                    if (isOwn)
                    {
                        root.MakeFirstPerson();
                    }

                    return root;
                },
                $"{name}{suffix}"
            )
        );

    private static Pose Held(string name) =>
        name switch
        {
            "ShrapnelTin" or "FlashTin" => new(new(0, -0.045f, 0)),
            "CobbleKnife" => new(new(0, 0.03f, 0), Quaternion.Euler(-90, 0)),
            "DeadAir" => new(new(0, -0.07f, 0)),
            "RallyFlag" => new(new(0, -0.7f, 0)),
            "DoorWarden" => new(new(0, -0.44f, 0)),
            "ListeningPost" => new(new(0, -0.5f, 0)),
            "ListeningPin" => new(new(0, -0.01f, 0.02f)),
            "FieldKitchen" => new(new(0, -0.3f, 0.1f)),
            "TripCharge" => new(new(0, -0.1f, 0)),
            _ => new(new(0, -0.36f, 0.02f)),
        };
}
