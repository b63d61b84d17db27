/*
 * Builds the two safes of a cash match, one for each team, as templates for network objects. Both
 * come from Build, which puts together the looks, the delivery trigger, the places to stand and
 * the components that handle looting; only the name and the team id differ. The lamps are drawn in
 * one colour and handed to the safe together with both team materials.
 */
using Content.Baking;
using Content.Geometry;
using Content.Levels;
using Content.Props;
using Content.Stats;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Heist;

/// <summary>The safes between which two crews carry their cash. They are used from -z.</summary>
[Package("Match")]
internal static class TeamSafes
{
    private const float StealSeconds = 2.5f;

    /// <summary>Whoever comes so near with a load has delivered it.</summary>
    private const float Reach = 1.7f;

    /// <summary>What belongs to the local player's side shines like this, and the rivals' like <see cref="Theirs"/>.</summary>
    public static readonly Material Ours = Lit("OwnSide", UiColors.Info);
    public static readonly Material Theirs = Lit("RivalSide", UiColors.Danger);

    /// <summary>
    /// The property's name goes into that of the scene object, here SafeFirst.
    /// </summary>
    public static Entry<NetworkObject> First { get; } = new(() => Build(nameof(First), NetworkTeamId.Heisters.Id));

    /// <summary>
    /// The second crew has the id right after that of the heisters.
    /// </summary>
    public static Entry<NetworkObject> Second { get; } =
        new(() => Build(nameof(Second), NetworkTeamId.Heisters.Id + 1));

    public static IEnumerable<PackagedTemplate> Templates =>
        [PackagedTemplate.Of(First.Reference), PackagedTemplate.Of(Second.Reference)];

    private static NetworkObject Build(string name, int team)
    {
        // The trigger below is far wider than the safe and sits on this object, hence a layer that
        // rays ignore.
        var root = new SceneObject($"Safe{name}") { Layer = LayerTable.IgnoreRaycast };
        root.Add(
            new BoxCollider
            {
                Center = new(0, 1, 0),
                Size = new(2 * Reach, 2, 2 * Reach),
                IsTrigger = true,
            }
        );

        // So far that it leaves room for all who stand before the safe.
        root.AddChild(Devices.Safe.Value.Clone()).Find("Door")!.Transform.LocalRotation = Quaternion.Euler(0, 170);
        root.AddChild(LevelBuilder.Movable("Cash", DrawCash));
        // Drawn before the safe component is made, since that collects the renderers found under
        // the lamps.
        var lamps = root.AddChild(LevelBuilder.Movable("Lamps", DrawLamps));
        // From left to right they stand at -1, -0.25, 0.5 and 1.25, so 0.75 apart, but the two
        // nearest the middle come first. At 0.85 before the safe they are well within Reach.
        foreach (var (i, x) in ((float[])[-0.25f, 0.5f, -1, 1.25f]).Index())
        {
            var place = root.AddChild($"Standing{i}");
            place.Transform.LocalPosition = new(x, 0, -0.85f);
            place.Add<PickupLocation>();
        }

        // A point inside the body of the safe, which the component gets as its aim for the AI.
        var heart = root.AddChild("Heart").Transform;
        heart.LocalPosition = new(0, 0.7f, -0.1f);
        root.Add(new StaticTeamOwner { TeamId = team });
        var safe = root.Add(
            new CashGrabSafe
            {
                _interactionPermittedLootSafeText = "INTERACT_SAFE_BUTTON",
                _interactionDeniedSafeEmptyText = "INTERACT_SAFE_EMPTY",
                _interactionDeniedBagFullText = "INTERACT_BAG_FULL",
                _interactionInProgressLootSafeText = "INTERACT_LOOT",
                _aiAimTransform = heart,
                _blueTeamMaterial = Ours,
                _redTeamMaterial = Theirs,
                _safeMeshes = [.. lamps.GetAllInChildren<MeshRenderer>()],
            }
        );
        // The safe is looted again and again, so it must not despawn when an interaction ends.
        root.Add(
            new LootItem
            {
                _lootItemType = LootItemType.CashGrabPayload,
                _lootItemAsset = HeistTables.LootItems.Value,
                _despawnOnInteractionFinish = false,
            }
        );
        // The box to aim at hugs the safe, from the floor up to 1.3, unlike the trigger, which
        // reaches 1.7 to each side.
        root.MakeUsable(
            InteractableType.CashGrabSafe,
            InteractActionType.Loot,
            StealSeconds,
            Hitbox.Box(new(1, 1.3f, 0.9f), new(0, 0.65f, -0.1f))
        );
        safe._totalCashValueChangedEventInvoker = root.AddInvoker(Signal.LootSecured);
        root.AddChild("Marker")
            .Add(new HUDMarkerSpawner { _hudMarkerTemplate = HudMarkers.Safe.Value, _offset = new(0, 1.7f, 0) });
        return root.Require<NetworkObject>();
    }

    private static void DrawCash(LevelBuilder prop)
    {
        // One pile for each shelf: 0.175 is below 0.5 and gets 10, while 0.69 gets 7.
        foreach (var y in (float[])[0.175f, 0.69f])
            using (prop.At(0, y, 0.02f))
                prop.CashStack(3, 4, y < 0.5f ? 10 : 7);
    }

    /// <summary>Strips along its edges, which tell from afar whose it is.</summary>
    private static void DrawLamps(LevelBuilder prop)
    {
        // Only a start, as the safe holds these renderers along with the materials of both sides.
        prop.Use(Ours);
        // Its underside is at 1.22, just where the uprights end: 0.65 plus half of 1.14.
        prop.Box(new(0, 1.235f, -0.3f), new(0.8f, 0.03f, 0.03f), 0.01f);
        foreach (var side in prop.BothSides())
            prop.Box(new(0.425f, 0.65f, -0.3f), new(0.03f, 1.14f, 0.03f), 0.01f);
    }

    /// <summary>
    /// It glows in its own colour, so the side can be told in the dark too.
    /// </summary>
    private static Material Lit(string name, Color color) =>
        new(name)
        {
            Color = color,
            EmissionColor = color,
            Emission = 3,
        };
}
