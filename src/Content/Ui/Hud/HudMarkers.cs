using Content.Baking;
using Content.Heist;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The markers that levels hang on their objectives.</summary>
[Package("Markers")]
internal static class HudMarkers
{
    private const string Diamond = "M28 4L52 28L28 52L4 28z";

    public static Entry<SceneObject> Objective { get; } =
        new(() => Waypoint("ObjectiveMarker", Icons.Flag, UiColors.Accent, kind: 0));
    public static Entry<SceneObject> Loot { get; } =
        new(() => Waypoint("LootMarker", Icons.Bag, UiColors.Gold, kind: 1));

    /// <summary>There may be several ways out, and the nearest stands out.</summary>
    public static Entry<SceneObject> Escape { get; } =
        new(() =>
        {
            var marker = Waypoint("EscapeMarker", Icons.Van, UiColors.Good, kind: 2);
            marker.Add<CanvasGroup>();
            marker.Add<NearestMarker>();
            return marker;
        });
    public static Entry<SceneObject> Safe { get; } = new(TeamSafe);
    public static Entry<SceneObject> Drill { get; } = new(DrillProgress);

    /// <summary>Marks a point over a thing of a level while so many of its objectives are complete.</summary>
    public static ObjectiveHudMarker AddObjectiveMarker(
        this SceneObject thing,
        Entry<SceneObject> look,
        float height,
        params int[] completedObjectives
    )
    {
        var holder = thing.AddChild("Marker");
        var spawner = holder.Add(
            new HUDMarkerSpawner
            {
                _hudMarkerTemplate = look.Value,
                _spawnOnStart = false,
                _offset = new(0, height, 0),
            }
        );
        return holder.Add(
            new ObjectiveHudMarker { _hudMarkerSpawner = spawner, _activeObjectiveIntegers = [.. completedObjectives] }
        );
    }

    /// <summary>Marks a point over a thing of a level from one signal on until another, or until nobody needs it any more.</summary>
    /// <param name="lastStep">So many objectives may be complete meanwhile. Later it would only lead astray.</param>
    public static SceneObject MarkedBetween(
        this SceneObject thing,
        Entry<SceneObject> look,
        float height,
        Signal from,
        Signal until,
        int lastStep
    )
    {
        // The signals may come in any order: a crew has its own, and who joins late is told in another.
        var place = thing.AddChild("Marked place");
        var spot = place.AddChild("Spot");
        spot.IsActive = false;
        spot.AddObjectiveMarker(look, height, [.. Enumerable.Range(0, lastStep + 1)]);
        React(from, new EnableOnNetworkValueChanged { _objectToEnable = spot });
        React(until, new DisableOnNetworkValueChanged { _objectToDisable = place });
        return thing;

        void React<T>(Signal signal, T reactor)
            where T : Component, IHandleNetworkValueChanges
        {
            var owner = thing.AddChild($"Marked at {signal}");
            if (thing.Get<NetworkObject>() is null)
            {
                owner.Add<NetworkObject>();
            }

            owner.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [owner.Add(reactor)] });
            owner.Add(new GenericGameEventListener { _genericGameEventTracker = signal.Tracker() });
        }
    }

    private static SceneObject DrillProgress()
    {
        var root = HudLook.Tracked("DrillMarker", 60);
        root.Add(new ScreenTracker { _clampCircleRadius = 900, _minScaleFactor = 0.85f });
        var flash = root.Plate("Flash", Plates.Halo).Covering(-50);
        root.Plate("Disc", new Shape { Corners = Corners.Round, Fill = UiColors.Night.WithAlpha(0.78f) });
        var ring = new Shape
        {
            Corners = Corners.Round,
            Fill = Color.White.WithAlpha(0),
            BorderWidth = 5,
        };
        root.Plate("Track", ring, Color.Hex(0x3A4757));
        var progress = root.Plate("Progress", ring);
        progress.FillMethod = FillMethod.Radial;
        root.Add(
            new DrillHudMarker
            {
                _hudMarkerArrow = AddArrow(root, UiColors.Danger),
                _defaultColor = UiColors.Accent,
                _jammedColor = UiColors.Danger,
                _drillImage = root.Icon(Icons.Drill, 28),
                _drillProgressBarImage = progress,
                _flash = flash,
            }
        );
        return root;
    }

    /// <summary>It shows while the marker is held at the screen's edge.</summary>
    public static HudMarkerArrow AddArrow(SceneObject marker, Color color)
    {
        var arrow = marker
            .Plate("Arrow", HudLook.Rimmed(new(24), "M8 4l9 8-9 8", 4, color))
            .Pinned(Anchor.Center, 36, 36);
        arrow.RectTransform.Pivot = new(-0.72f, 0.5f);
        return arrow.SceneObject.Add<HudMarkerArrow>();
    }

    /// <summary>Its colours go by what there is to do.</summary>
    private static SceneObject TeamSafe()
    {
        var root = HudLook.Tracked("SafeMarker", 56);
        AddTracker(root);
        root.Plate("Diamond", DiamondOf(new VectorPath(Diamond) { Color = UiColors.Night.WithAlpha(0.72f) }));
        var frame = root.Plate("Frame", DiamondOf(new VectorPath(Diamond, 2.6f) { Color = Color.White }));
        var icon = root.Icon(Icons.Shield, 22);
        var arrow = AddArrow(root, Color.White);
        AddDistance(root);
        root.Add(
            new WaypointMarkerIconCashGrabSafe
            {
                _markerImage = icon,
                _frame = frame,
                _hudMarkerArrow = arrow,
                _defendIcon = Icons.Shield,
                _secureLootIcon = Icons.Safe,
                _takeLootIcon = Icons.Cash,
                _defendIconColor = UiColors.Info,
                _secureLootIconColor = UiColors.Good,
                _takeLootIconColor = UiColors.Gold,
            }
        );
        return root;
    }

    private static SceneObject Waypoint(string name, Sprite icon, Color color, int kind)
    {
        var root = HudLook.Tracked(name, 56);
        AddTracker(root);
        root.Plate(
            "Diamond",
            DiamondOf(
                new VectorPath(Diamond) { Color = UiColors.Night.WithAlpha(0.72f) },
                new VectorPath(Diamond, 2.6f) { Color = color }
            )
        );
        root.Icon(icon, 22, color);
        AddArrow(root, color);
        AddDistance(root);
        root.Add(new NextDoor { _kind = kind });
        return root;
    }

    private static void AddTracker(SceneObject root) =>
        root.Add(
            new ScreenTracker
            {
                _clampToScreen = true,
                _clampCircleRadius = 900,
                _minScaleFactor = 0.85f,
                _distanceForFullOffset = 3,
            }
        );

    private static VectorSprite DiamondOf(params VectorPath[] paths) => new() { Grid = new(56), Paths = [.. paths] };

    private static void AddDistance(SceneObject root)
    {
        var distance = root.Label(default, TextStyle.Number with { Size = 21 })
            .Pinned(Anchor.Center, 120, 28, 0, -44)
            .Aligned(Anchor.Center);
        distance.Text.OverScene(HudLook.Outlined);
        root.Add(new WaypointMarker { _distanceText = distance });
    }
}
