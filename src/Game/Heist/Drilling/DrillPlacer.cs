/*
 * Turns a finished interaction into a placed drill. OnInteractionFinish spawns the prefab at the
 * target, keeps it in _drill and sets the networked DrillPlaced. That flag then withdraws the
 * interaction and, through its change callback, switches off the listed hitboxes. _drill itself is
 * not networked, so only the peer that ran the spawn can despawn the drill later in
 * OnNetworkValueChanged.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The spot at which one drill can be set.</summary>
public sealed partial class DrillPlacer
    : NetworkBehaviour,
        IVerifyInteractionVisibility,
        IVerifyInteractionCanStart,
        IInteractionFinishedHandler,
        IHandleNetworkValueChanges
{
    [Serialized]
    internal Drill _drillPrefab = null!;

    [Serialized]
    internal Transform _drillTarget = null!;

    [Serialized]
    internal string _interactionPermittedText = "INTERACT_DRILL_SET_BUTTON";

    [Serialized]
    internal string _interactionInProgressText = "INTERACT_DRILL_SET";

    [Serialized]
    internal List<Hitbox> _hitboxesToHideOnDrillPlaced = [];

    [Serialized]
    internal bool _deactivateSelfOnDrillPlaced;

    /// <summary>Where a solid drill will stand.</summary>
    [Serialized]
    internal VoidClearer? _voidClearer;

    [Serialized]
    internal TriggerBehaviour? _triggerable;

    private Drill? _drill;

    [Networked(nameof(OnDrillPlacedChanged))]
    public partial bool DrillPlaced { get; private set; }

    public string InteractionInProgressText => _interactionInProgressText;

    public bool VerifyInteractionVisible(Interactor interactor) => this.HasValidObject() && !DrillPlaced;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        textToDisplay = _interactionPermittedText;
        return true;
    }

    public void OnInteractionFinish(Interactor? interactor)
    {
        _voidClearer?.ClearPredefinedVoid();
        // If nothing is spawned, DrillPlaced stays false and the spot can still be used, though
        // its void has been cleared by then.
        if (Runner.Spawn(_drillPrefab, _drillTarget.Position, _drillTarget.Rotation) is { } drill)
        {
            drill.PlaceDrill(interactor);
            _drill = drill;
            DrillPlaced = true;
            _triggerable?.Trigger();
        }
    }

    /// <summary>The door is open. If somebody was faster, with a card or at a switch, the drill goes.</summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        // The pattern also fails on null, so a door that opens before any drill is set changes
        // nothing. DrillPlaced stays true after the despawn, so the spot is not offered again.
        if (HasStateAuthority && _drill is { HasOpened: false })
        {
            Runner.Despawn(_drill.Object);
            _drill = null;
        }
    }

    private void OnDrillPlacedChanged()
    {
        // Acts only on the change to true; nothing is restored if the value returns to false.
        if (DrillPlaced)
        {
            _hitboxesToHideOnDrillPlaced.ForEach(static hitbox => hitbox.SetActiveInRoot(false));
            SceneObject.IsActive = !_deactivateSelfOnDrillPlaced;
        }
    }
}
