using Content.Animations;
using Content.Levels;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Heist;

/// <summary>Makes a thing of a level something that a button is held on, and something that stands out.</summary>
internal static class Usables
{
    /// <summary>Adds no light to what is behind it.</summary>
    private static readonly Material Unseen = new("Unseen", Shaders.Additive) { Color = Color.Black };

    /// <summary>Its handlers and its conditions for being seen are the components that the thing has so far.</summary>
    /// <param name="reach">
    /// What the aim finds and bullets do not; make it generous. Nobody finds one that he stands in: see <see cref="UpClose"/>.
    /// </param>
    public static Interactable MakeUsable(
        this SceneObject thing,
        InteractableType type,
        InteractActionType icon,
        float seconds,
        params Hitbox[] reach
    )
    {
        thing.Ensure<NetworkObject>();
        thing.Add<HitboxRoot>();
        var aimed = thing.AddChild("Reach");
        aimed.Layer = GameLayers.PlayerTrigger;
        Array.ForEach(reach, each => aimed.Add(each));
        var interaction = new Interaction
        {
            InteractActionType = icon,
            InteractionSeconds = seconds,
            Work = Handiworks.For(type, icon),
            InteractionCanStartVerifierContainer = new(thing.Require<IVerifyInteractionCanStart>()),
            InteractionVisibilityContainers =
            [
                .. thing
                    .GetAll<IVerifyInteractionVisibility>()
                    .Select(each => new IVerifyInteractionVisibilityContainer(each)),
            ],
            InteractionFinishedHandlerContainers =
            [
                .. thing
                    .GetAll<IInteractionFinishedHandler>()
                    .Select(each => new IInteractionFinishedHandlerContainer(each)),
            ],
        };
        thing.Add<AnalyticsPayloadSource>();
        return thing.Outlined().Add(new Interactable { _interactableType = type, _interactions = [interaction] });
    }

    /// <summary>Sheets one behind the other, for what one walks right up to, such as a ladder or a van's window.</summary>
    /// <param name="near">The nearest, along +z.</param>
    public static Hitbox[] UpClose(Vector2 size, float middle, float near, float far)
    {
        const float step = 0.2f;
        return
        [
            .. from index in Enumerable.Range(0, (int)MathF.Round((far - near) / step) + 1)
            select Hitbox.Box(new(size, 0.02f), new(0, middle, near + index * step)),
        ];
    }

    /// <summary>The handler runs after those that each of the thing's interactions has.</summary>
    public static SceneObject AlsoOnInteraction(this SceneObject thing, IInteractionFinishedHandler handler)
    {
        foreach (var interaction in thing.Require<Interactable>().Interactions)
        {
            interaction.InteractionFinishedHandlerContainers =
            [
                .. interaction.InteractionFinishedHandlerContainers,
                new(handler),
            ];
        }

        return thing;
    }

    /// <summary>Has it stand out once a player has come near and looked at it.</summary>
    /// <param name="sight">What the eye finds, and neither bullets nor the prompt do.</param>
    public static SceneObject AddSight(this SceneObject thing, Hitbox sight)
    {
        thing.Add<Findable>();
        thing.AddChild("Sight").Add(sight).SceneObject.Layer = GameLayers.InvisibleWall;
        return thing;
    }

    /// <summary>
    /// The same as <see cref="OutlinedDuring"/>, but only once somebody has looked at it from near by, or after two
    /// minutes. On Easy it is shown at once. Behind walls, of which there may be many, it is only hinted at.
    /// </summary>
    public static SceneObject FoundDuring(this SceneObject thing, params int[] completedObjectives)
    {
        thing.OutlinedDuring(completedObjectives).AddSight(Hitbox.Sphere(0.3f, new(0, 0.1f, 0)));
        thing.Require<Findable>()._lowVisibilityOnObstructed = true;
        return thing;
    }

    /// <summary>Outlines it, through walls too, while so many objectives are complete and until it is used.</summary>
    public static SceneObject OutlinedDuring(this SceneObject thing, params int[] completedObjectives) =>
        thing
            .Outlined()
            .AlsoOnInteraction(thing.Add(new ObjectiveOutline { _activeObjectiveIntegers = [.. completedObjectives] }));

    /// <summary>Outlines it from a signal on, until it is used.</summary>
    public static SceneObject OutlinedSince(this SceneObject thing, Signal signal)
    {
        var outline = new ObjectiveOutline();
        var switching = thing.AddChild($"Outlined since {signal}");
        switching.Add<NetworkObject>();
        switching.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [outline] });
        outline._activationListeners.Add(
            switching.Add(new GenericGameEventListener { _genericGameEventTracker = signal.Tracker() })
        );
        return thing.Outlined().AlsoOnInteraction(thing.Add(outline));
    }

    /// <summary>It helps only those of whom nobody knows, and asks no one else to use it.</summary>
    public static SceneObject OfferedUntilAlarm(this SceneObject thing)
    {
        var quiet = thing.Add<UsableUntilAlarm>();
        foreach (var interaction in thing.Require<Interactable>().Interactions)
        {
            interaction.InteractionVisibilityContainers = [.. interaction.InteractionVisibilityContainers, new(quiet)];
        }

        return thing;
    }

    /// <summary>Adds a child that is there only while so many objectives are complete.</summary>
    public static SceneObject ShowingDuring(this SceneObject thing, SceneObject child, params int[] completedObjectives)
    {
        thing.Ensure<NetworkObject>();
        thing.AddChild(child).IsActive = false;
        thing.Add(
            new ObjectiveSceneObject { _objectsToEnable = [child], _activeObjectiveIntegers = [.. completedObjectives] }
        );
        return thing;
    }

    /// <summary>Outlines the way out while loads are wanted there, also one that is part of the level's mesh.</summary>
    /// <param name="place">Where it stands.</param>
    /// <param name="draw">Its shape once more, which itself is not seen.</param>
    public static void OutlinedAsEscape(
        this SceneObject place,
        Action<LevelBuilder> draw,
        params int[] completedObjectives
    )
    {
        var shape = LevelBuilder.Movable("Shape", draw);
        shape.GetAllInChildren<Collider>().ForEach(solid => solid.Enabled = false);
        var looks = shape.GetAllInChildren<MeshRenderer>();
        foreach (var look in looks)
        {
            (look.SharedMaterials, look.CastsShadows) = ([.. look.SharedMaterials.Select(_ => Unseen)], false);
        }

        place.OutlineAsEscape(looks);
        place.ShowingDuring(shape, completedObjectives);
    }

    /// <summary>Whenever the place is active and these are drawn.</summary>
    public static void OutlineAsEscape(this SceneObject place, IEnumerable<Renderer> looks)
    {
        var outline = place.Add(new Outline { Enabled = false, Targets = [.. looks] });
        place.Add(new OutlineRoot { OverrideOutlineType = OutlineType.EscapeVehicle, _outlines = [outline] });
    }

    private static SceneObject Outlined(this SceneObject thing)
    {
        if (thing.Get<OutlineRoot>() is null)
        {
            var outline = new Outline { Enabled = false, Targets = [.. thing.GetAllInChildren<MeshRenderer>()] };
            thing.Add(new OutlineRoot { _outlines = [thing.Add(outline)] });
        }

        return thing;
    }
}
