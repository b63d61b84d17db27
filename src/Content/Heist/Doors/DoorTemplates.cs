using Content.Animations;
using Content.Effects;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Props;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using OcclusionPortal = Engine.Rendering.OcclusionPortal;

namespace Content.Heist;

/// <summary>Makes a working door of a plan's opening. Every way of opening it ends in its one <see cref="TriggerBehaviour"/>.</summary>
internal static class DoorTemplates
{
    private const float PickSeconds = 4;
    private const float HandSeconds = 0.2f;
    private const float BoltSeconds = 0.8f;
    private const float CardSeconds = 0.6f;
    private const int LockHealth = 25;

    /// <summary>From the wall to where somebody waits for the door.</summary>
    private const float DoorLinkDistance = 0.7f;

    /// <summary>Gives a door to every opening that is not open to all; answers them by the openings' ids.</summary>
    /// <param name="staffPaint">The house's paint for doors that its staff alone may use; see <see cref="PaintOf"/>.</param>
    public static Dictionary<string, Door> HangDoors(this LevelWiring wiring, uint? staffPaint = null) =>
        wiring
            .Plan.Openings.Where(opening => opening.Opens is not [])
            .ToDictionary(
                opening => opening.Id,
                opening => wiring.InOpening(opening.Id, Build(opening, staffPaint)).Require<Door>()
            );

    /// <summary>Doors tell who may pass: walnut anybody, paint the staff, and bare steel whoever has a card or a plan.</summary>
    public static uint? PaintOf(PlanOpening opening, uint? staffPaint)
    {
        RoomUse[] uses = [opening.First.Use, opening.Second.Use];
        return staffPaint is null || uses.All(use => use is RoomUse.Public or RoomUse.Outside) ? null
            : uses.Contains(RoomUse.Secure) ? Content.Levels.Doors.SteelDoor
            : staffPaint;
    }

    /// <summary>It belongs at the opening's sill: the first room lies towards -z.</summary>
    public static SceneObject Build(PlanOpening opening, uint? staffPaint = null)
    {
        var (root, hole) = (new SceneObject(opening.Id), opening.Hole);
        var leaves = DoorLeaves.Of(opening.Kind, hole, PaintOf(opening, staffPaint));
        root.Add<NetworkObject>();
        root.Add<HitboxRoot>();
        root.Add<TriggerBehaviour>();
        root.Add<TriggerOnInteraction>();
        root.Add<AnalyticsPayloadSource>();
        root.Add<GameplayEventPublisher>();
        root.Add<PublishDoorOpenedEventOnInteraction>();
        var animator = root.Add(
            new DoorAnimator
            {
                _parts = leaves.Parts,
                _sight = AddSight(root, opening),
                _swingsOneWay = leaves.Beside > 0,
            }
        );

        // On a layer that the aim finds and bullets do not.
        var reach = root.AddChild("Reach");
        reach.Layer = GameLayers.PlayerTrigger;
        var sound = root.AddEmitter(Emitters.Middle);
        (sound.Clip, sound.Transform.LocalPosition) = (PropSounds.Doors.Clip(leaves.Sound), new(0, 1.2f, 0));
        var door = root.Add(
            new Door
            {
                _openAnimationSeconds = leaves.Seconds,
                _doorColliderRoot = root.AddChild(leaves.Root),
                _doorHitbox = reach.Add(
                    Hitbox.Box(new(hole.Width, hole.Height, leaves.Thickness), new(0, hole.Height / 2, 0))
                ),
                _audioSource = sound,
                _voidClearer = AddSwing(root, hole, leaves.Reach, leaves.Beside),
                _enableCollidersAfterVoidNaturallyClears = true,
            }
        );
        root.Add(
            new Interactable
            {
                _interactableType =
                    opening.Kind == OpeningKind.Vault ? InteractableType.VaultDoor : InteractableType.Door,
                _interactions = [WayFrom(opening.First, opening, door), WayFrom(opening.Second, opening, door)],
            }
        );
        AddDoorway(root, opening, leaves);
        if (opening.Kind == OpeningKind.Vault)
        {
            root.Add(new PlayFXOnTrigger { _particleAndSoundFX = DoorEffects.Unsealing.Value });
        }

        if (leaves.Clearance is { } clearance)
        {
            door._clearance = AddClearance(root, animator, clearance);
        }

        if (CardFor(opening.Opens) != ObjectiveItemType.None)
        {
            AddReaders(root, hole);
        }

        if (opening.Opens.Contains("break"))
        {
            animator._lock = AddLock(root, leaves);
        }

        return root;
    }

    /// <summary>It comes out of the wall at a walk, ahead of the leaf, whose wheel turns first.</summary>
    private static BoxCollider AddClearance(SceneObject root, DoorAnimator animator, Rect place)
    {
        const float atFirst = 0.1f;
        var clearance = root.AddChild("Clearance");

        // Stops crews as an officer does: no ray and no body on the floor meets it.
        clearance.Layer = GameLayers.AICollider;
        clearance.Transform.LocalPosition = new(place.Center.X, 1, place.Max.Y);
        clearance.Add(new RigidBody { IsKinematic = true });
        animator._parts.Add(
            new()
            {
                Transform = clearance.Transform,
                Scale = new(1, 1, place.Height / atFirst),
                Until = 0.5f,
            }
        );
        return clearance.Add(
            new BoxCollider
            {
                Size = new(place.Width, 2, atFirst),
                Center = new(0, 0, -atFirst / 2),
                Enabled = false,
            }
        );
    }

    private static OcclusionPortal? AddSight(SceneObject root, PlanOpening opening)
    {
        if (!opening.IsOpaque)
            return null;

        var (hole, sight) = (opening.Hole, root.AddChild("Sight"));
        sight.Transform.LocalPosition = new(0, hole.Height / 2, 0);
        return sight.Add(new OcclusionPortal { Size = new(hole.Width - 0.1f, hole.Height - 0.1f, 0.1f) });
    }

    /// <summary>The easiest way in from one room, or else a prompt that says what it takes.</summary>
    private static Interaction WayFrom(PlanRoom room, PlanOpening opening, Door door)
    {
        var (root, ways, isFront) = (door.SceneObject, opening.Opens, room == opening.Second);
        var side = root.AddChild(isFront ? "Front" : "Back");
        var (icon, seconds, verifier) =
            ways.Contains("hand") ? (InteractActionType.OpenDoor, HandSeconds, door)
            : ways.Contains($"inside:{room.Id}")
                ? (InteractActionType.OpenDoor, BoltSeconds, Saying("INTERACT_UNBOLT_BUTTON", "INTERACT_DOOR"))
            : ways.Contains("pick")
                ? (InteractActionType.Lockpick, PickSeconds, Saying("INTERACT_LOCKPICK_BUTTON", "INTERACT_LOCKPICK"))
            : CardFor(ways) is not ObjectiveItemType.None and var card
                ? (InteractActionType.UseKeycard, CardSeconds, Taking(card))
            : (InteractActionType.None, 0, Refusing(LockedText(ways)));
        return new Interaction
        {
            InteractActionType = icon,
            InteractionSeconds = seconds,
            Work = Handiworks.For(InteractableType.Door, icon),
            InteractionVisibilityContainers = [new(door), new(side.Add(new DoorSide { _front = isFront }))],
            InteractionCanStartVerifierContainer = new(verifier),
            InteractionFinishedHandlerContainers =
            [
                .. root.GetAll<IInteractionFinishedHandler>()
                    .Concat(side.GetAll<IInteractionFinishedHandler>())
                    .Select(handler => new IInteractionFinishedHandlerContainer(handler)),
            ],
        };

        IVerifyInteractionCanStart Saying(string prompt, string meanwhile) =>
            side.Add(
                new DummyInteractionVerifier
                {
                    _interactionPermittedText = prompt,
                    _interactionInProgressText = meanwhile,
                }
            );

        IVerifyInteractionCanStart Taking(ObjectiveItemType item) =>
            side.Add(
                new ObjectiveItemConsumer
                {
                    _requiredObjectiveItemType = item,
                    _interactionPermittedUseItemText = "INTERACT_KEYCARD_BUTTON",
                    _interactionDeniedNeedItemText = LockedText(ways),
                    _interactionInProgressUseItemText = "INTERACT_DOOR",
                }
            );

        IVerifyInteractionCanStart Refusing(string prompt) =>
            side.Add(new DummyInteractionVerifier { _interactionPermitted = false, _interactionDeniedText = prompt });
    }

    private static ObjectiveItemType CardFor(string[] ways) =>
        ways.Contains(nameof(ObjectiveItemType.Keycard)) ? ObjectiveItemType.Keycard
        : ways.Contains(nameof(ObjectiveItemType.KeycardVip)) ? ObjectiveItemType.KeycardVip
        : ObjectiveItemType.None;

    /// <summary>One on each face of the wall. Aiming at it is aiming at the door.</summary>
    private static void AddReaders(SceneObject root, Opening hole)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var reader = root.AddChild(Devices.CardReader.Value.Clone());
            reader.Name = $"Reader {side}";
            reader.Transform.LocalPose = new(
                new(-hole.Width / 2 - 0.32f, 1.4f, side * (hole.Depth / 2 + 0.01f)),
                Quaternion.Euler(0, side > 0 ? 180 : 0)
            );
            reader.AddChild("Reach").Add(Hitbox.Box(new(0.6f, 0.6f, 0.16f))).SceneObject.Layer =
                GameLayers.PlayerTrigger;
        }

        var beep = root.AddEmitter(Emitters.Near);
        (beep.Clip, beep.PlayOnAwake, beep.SceneObject.IsActive) = (
            PropSounds.Doors.Clip("KeypadAccepted"),
            true,
            false
        );
        root.Require<TriggerOnInteraction>()._enableOnInteraction = beep.SceneObject;
    }

    private static string LockedText(string[] ways) =>
        (ways.Any(way => way.StartsWith("Keycard")), ways.Contains("break")) switch
        {
            (true, true) => "DOOR_LOCKED_CARD_OR_SHOOT",
            (true, false) => "DOOR_LOCKED_CARD",
            (false, true) => "DOOR_LOCKED_SHOOT",
            _ => "DOOR_LOCKED",
        };

    /// <summary>Agents plan no way through it while it is shut, and keep clear of where its leaves may stand open.</summary>
    private static void AddDoorway(SceneObject root, PlanOpening opening, DoorLeaves leaves)
    {
        var (hole, reach, beside) = (opening.Hole, leaves.Reach, leaves.Beside);
        foreach (var side in (int[])[-1, 1])
        {
            var leaf = root.AddChild($"Leaf room {side}");
            leaf.Transform.LocalPosition = new(side * hole.Width / 2, 0, 0);
            leaf.Add(new NavigationArea { Size = new(0.7f, 1, 2 * reach + 0.7f), Penalty = 4000 });
        }

        if (beside > 0)
        {
            var leaf = root.AddChild("Leaf room beside");
            leaf.Transform.LocalPosition = new(-(hole.Width + beside) / 2, 0, -reach / 2);
            leaf.Add(new NavigationArea { Size = new(beside, 1, reach + 0.7f), Penalty = 4000 });
        }

        var doorway = root.AddChild("Doorway");
        doorway.Add(new NavigationArea { Size = new(hole.Width, 1, 0.3f), Tag = (int)NodeLinkTags.Disabled });
        doorway.Add<Doorway>();
        if (WhoOpens(opening.Opens) is { } tag)
        {
            doorway.Add(
                new DoorLinkInitializer
                {
                    _doorLinkA = AddLink(doorway, tag, opening, opening.First, side: -1),
                    _doorLinkB = AddLink(doorway, tag, opening, opening.Second, side: 1),
                }
            );
        }
    }

    /// <summary>All go through a door with a handle, and the police through whatever a boot opens. Null for a vault.</summary>
    private static NodeLinkTags? WhoOpens(string[] ways) =>
        ways.Contains("hand") ? NodeLinkTags.DoorLink
        : ways.Contains("pick") || ways.Contains("break") ? NodeLinkTags.AnimationLinkSwatOnly
        : null;

    /// <summary>From the side of a room to the other.</summary>
    private static DoorLink AddLink(SceneObject doorway, NodeLinkTags tag, PlanOpening opening, PlanRoom from, int side)
    {
        var start = doorway.AddChild($"Link {side}");
        var end = start.AddChild("End").Transform;
        start.Transform.LocalPosition = new(0, 0, side * (opening.Hole.Depth / 2 + DoorLinkDistance));
        end.LocalPosition = new(0, 0, -2 * start.Transform.LocalPosition.Z);
        return start.Add(
            new DoorLink
            {
                End = end,
                Tag = (int)tag,
                _isForHands = opening.Opens.Any(way => way is "hand" or "pick" || way == $"inside:{from.Id}"),
            }
        );
    }

    internal static VoidClearer AddSwing(SceneObject root, Opening hole, float reach, float beside = 0)
    {
        var swing = root.AddChild("Swing");
        swing.Transform.LocalPosition = new(0, hole.Height / 2, 0);

        // Wider than the opening, for a vault's door that stands beside it.
        var width = hole.Width + Math.Max(1.2f, 2 * beside);
        var clearer = swing.Add(new VoidClearer { _voidExtents = new(width, hole.Height, 2 * reach) });
        foreach (var side in (int[])[-1, 1])
        {
            var safe = swing.AddChild($"Safe {side}").Transform;
            safe.LocalPosition = new(0, -hole.Height / 2, side * (reach + 0.5f));
            clearer._safeTransforms.Add(safe);
        }

        return clearer;
    }

    /// <summary>A brass case through the leaf, over a scorched hole. Its target is generous, and gone once the door opens.</summary>
    private static Breakable AddLock(SceneObject root, DoorLeaves leaves)
    {
        var leaf = leaves.Parts[0].Transform.SceneObject;
        var hole = leaf.AddChild(
            LevelBuilder.Movable(
                "Hole",
                static scar => scar.Use(Palette.Rubber).Box(default, new(0.11f, 0.16f, 0.07f), 0.02f)
            )
        );
        var burst = hole.AddEmitter(Emitters.Middle);
        (burst.Clip, burst.PlayOnAwake) = (PropSounds.Doors.Clip("DoorBreached"), true);
        hole.IsActive = false;
        var lockCase = leaf.AddChild(LevelBuilder.Movable("Lock", DrawLock));
        lockCase.Transform.LocalPosition = hole.Transform.LocalPosition = leaves.LockAt;
        var breakable = lockCase.Add(
            new Breakable
            {
                Health = LockHealth,
                _triggerBehaviour = root.Require<TriggerBehaviour>(),
                _remains = hole,
            }
        );
        var target = lockCase.AddChild("Target");
        target.Layer = GameLayers.IgnoreInteractor;
        target.Add(
            new BoxCollider
            {
                Size = new(0.26f, 0.5f, 0.14f),
                Center = new(0, -0.1f, 0),
                Material = Surfaces.Materials[Surface.Metal].Value,
            }
        );
        root.Add(new DeactivateOnTrigger { _gameObjectsToDeactivate = [target] });
        target.Add(new DamageReceiver { _hitPoints = breakable });
        return breakable;
    }

    private static void DrawLock(LevelBuilder lockCase)
    {
        lockCase.Use(Palette.Plain(0xD2A446, 0.35f)).Box(default, new(0.15f, 0.21f, 0.11f), 0.014f);
        lockCase.Use(Palette.Chrome).Cylinder(new(0, 0.02f, -0.07f), new(0, 0.02f, 0.07f), 0.04f, 14, 0.006f);
        lockCase.Use(Palette.Rubber).Box(new(0, 0.02f, 0), new(0.009f, 0.042f, 0.143f));
    }
}
