using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

// What lies under the crosshair, and which button does what to it. All of it stands still during a hold.
public sealed partial class Interactor
{
    private readonly List<LagCompensatedHit> _hits = new(8);

    /// <summary>Button k works the k-th of these.</summary>
    private readonly List<int> _visibleInteractionIndices = new(4);

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [Serialized]
    internal float _maxInteractionDistance = 2;

    [Serialized]
    internal float _additionalLookDistance = 1;

    /// <summary>Seconds between two looks.</summary>
    [Serialized]
    internal float _throttlePeriod = 0.25f;

    private Throttler _throttler;
    private Interactable? _currentlyDetectedInteractable;
    private string _interactionNotStartedText = "";

    private void Detect()
    {
        if (!CharacterStateValid || !MatchStateValid || FindAimedRoot() is not { } root)
        {
            ResetDetection();
            return;
        }

        if (root.SceneObject.Get<Interactable>() is { } aimed && aimed != _currentlyDetectedInteractable)
        {
            SetFocus(false);
            _currentlyDetectedInteractable = aimed;
        }

        RefreshDetectedInteractable();
    }

    private HitboxRoot? FindAimedRoot()
    {
        _characterStance.GetCameraRay(default, Vector3.UnitZ, out var origin, out var direction);
        _hits.Clear();
        Runner.Hitboxes.RaycastAll(
            origin,
            direction,
            _maxInteractionDistance + _additionalLookDistance,
            Object.InputAuthority,
            _hits,
            LayerMaskCache.InteractorLayerMask,
            HitOptions.IncludePhysics
        );
        foreach (var hit in _hits)
        {
            if (!hit.IsTiedBody() && hit.Hitbox?.Root.Object != Object && !IsPassingFriend(hit.Hitbox?.Root))
            {
                return hit.Hitbox?.Root;
            }
        }

        return null;
    }

    /// <summary>Not once it has taken him elsewhere, though it is still the last thing that he has looked at.</summary>
    private bool IsWithinReach(Interactable interactable)
    {
        _characterStance.GetCameraRay(default, Vector3.UnitZ, out var eye, out _);
        return interactable.DistanceFrom(eye) < _maxInteractionDistance + _additionalLookDistance;
    }

    /// <summary>One who needs no help, and stands in nobody's way to what is behind him.</summary>
    private bool IsPassingFriend(HitboxRoot? root) =>
        root?.SceneObject.Get<TeamOwner>() is { } body
        && body.Team == _teamOwner.Team
        && !InteractableExists(body.SceneObject.Get<Interactable>());

    private void ResetDetection()
    {
        SetFocus(false);
        (_currentlyDetectedInteractable, _interactionNotStartedText) = (null, "");
        _visibleInteractionIndices.Clear();
        ShowButtons(null);
        ForgetPreview();
    }

    /// <summary>Whatever has a weight sets it anew when it is asked whether it may be taken.</summary>
    private void ForgetPreview()
    {
        if (_lootInventory?.HasValidObject() == true)
        {
            _lootInventory.EncumbrancePreview = 0;
        }
    }

    private void RefreshDetectedInteractable()
    {
        if (_currentlyDetectedInteractable is not { } interactable)
        {
            return;
        }

        ForgetPreview();
        _visibleInteractionIndices.Clear();
        for (var index = 0; interactable.EnabledLocal && index < interactable.Interactions.Count; index++)
        {
            if (interactable.Interactions[index].IsVisible(this))
            {
                _visibleInteractionIndices.Add(index);
            }
        }

        var count = _visibleInteractionIndices.Count;
        SetFocus(count > 0);
        var isRefused = false;
        if (count == 0)
        {
            _interactionNotStartedText = "";
        }
        else if (count > 1 && !AnyInteractButtonPressed)
        {
            _interactionNotStartedText = "CHOOSE_INTERACTION";
        }
        else if (InteractionOn(interactable, count == 1 ? 0 : _currentlySelectedInputIndex) is { } chosen)
        {
            isRefused = !chosen.CanStartVerifier.VerifyInteractionCanStart(this, out _interactionNotStartedText);

            // A door that has just taken the card would ask for another until it has begun to open.
            if (isRefused && Runner.SimulationTime < _lastCompletionTime + SettlingSeconds)
            {
                _interactionNotStartedText = "";
            }
        }

        // A button that would do nothing is not offered, unless it is one of a choice.
        ShowButtons(CasingModeActive || (isRefused && count == 1) ? null : interactable);
    }

    private Interaction? InteractionOn(Interactable? interactable, int button) =>
        interactable is not null
        && (uint)button < _visibleInteractionIndices.Count
        && interactable.InteractionIndexIsValid(_visibleInteractionIndices[button], out var interactions)
            ? interactions[_visibleInteractionIndices[button]]
            : null;

    private void SetFocus(bool focus)
    {
        if (HasInputAuthority)
        {
            _currentlyDetectedInteractable?.Focus = focus;
        }
    }

    private void ShowButtons(Interactable? interactable)
    {
        _model.InteractUpActionType.Value = IconOf(0);
        _model.InteractLeftActionType.Value = IconOf(1);
        _model.InteractRightActionType.Value = IconOf(2);
        _model.InteractDownActionType.Value = IconOf(3);

        InteractActionType IconOf(int button) =>
            InteractionOn(interactable, button)?.InteractActionType ?? InteractActionType.None;
    }
}
