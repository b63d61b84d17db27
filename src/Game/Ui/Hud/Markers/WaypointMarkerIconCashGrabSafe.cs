using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Tells the local player what there is to do at a team's safe, if anything.</summary>
public sealed class WaypointMarkerIconCashGrabSafe : Component, IHUDMarker
{
    [AutoGet]
    internal WaypointMarker _waypointMarker = null!;

    [Serialized]
    internal Image _markerImage = null!;

    /// <summary>Takes the icon's colour, as the arrow does.</summary>
    [Serialized]
    internal Image _frame = null!;

    [Serialized]
    internal HudMarkerArrow _hudMarkerArrow = null!;

    [Serialized]
    internal Sprite _defendIcon = null!,
        _secureLootIcon = null!,
        _takeLootIcon = null!;

    [Serialized]
    internal Color _defendIconColor,
        _secureLootIconColor,
        _takeLootIconColor;

    /// <summary>Above this the bag counts as full.</summary>
    [Serialized]
    internal float _normalizedEncumbranceTolerance = 0.999f;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private StaticTeamOwner _staticTeamOwner = null!;
    private CharacterModel? _bound;

    public bool ShouldHideCanvas => !_waypointMarker.RenderDistance.Value;

    public void Initialize(Transform target, Transform root, Vector3 offset)
    {
        _staticTeamOwner = root.SceneObject.GetInChildren<StaticTeamOwner>()!;
        SetWaypointMarkerElementsEnabled(false);
    }

    protected override void Update()
    {
        if (_simulationModel.LocalPlayer.Value is not { LootInventoryModel: { } loot } player || player == _bound)
        {
            return;
        }

        _bound = player;
        player.TeamOwnerModel.TeamId.Subscribe(_ => UpdateIconAccordingToLocalPlayerStatus()).AddTo(this);
        loot.NormalizedEncumbrance.Subscribe(_ => UpdateIconAccordingToLocalPlayerStatus()).AddTo(this);
    }

    private void UpdateIconAccordingToLocalPlayerStatus()
    {
        var isLoaded = _bound!.LootInventoryModel!.NormalizedEncumbrance.Value > _normalizedEncumbranceTolerance;
        var isOwn = _bound.TeamOwnerModel.TeamId.Value == _staticTeamOwner.TeamId;
        var (icon, color) = (isOwn, isLoaded) switch
        {
            (true, true) => (_secureLootIcon, _secureLootIconColor),
            (true, false) => (_defendIcon, _defendIconColor),
            _ => (_takeLootIcon, _takeLootIconColor),
        };
        _markerImage.Sprite = icon;
        _markerImage.Color = _frame.Color = color;
        _hudMarkerArrow.SetColor(color);
        SetWaypointMarkerElementsEnabled(isOwn || !isLoaded);
    }

    private void SetWaypointMarkerElementsEnabled(bool elementsEnabled) =>
        _markerImage.Enabled = _waypointMarker.RenderDistance.Value = elementsEnabled;
}
