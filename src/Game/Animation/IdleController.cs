using Engine.Animation;
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>How a guard or a civilian stands about until he is alerted. The server chooses, and all show the same.</summary>
public sealed partial class IdleController : NetworkBehaviour
{
    public const string IdleStateId = "Idle";

    /// <summary>Seconds between two whose network ids follow each other.</summary>
    private const float HeadStart = 2.7f;

    [Serialized]
    internal Firearm3PVAsset _idleAnimationAsset = null!;

    [AutoGet]
    internal IAlertness _heistAlertnessIndicator = null!;

    [AutoGet]
    internal HitboxUpdater? _hitboxUpdater;

    [AutoGet]
    internal CharacterRenderRoot? _characterRenderRoot;

    /// <summary>Of the hitboxes and of the body that others see.</summary>
    private CharacterAnimationRenderer[] _renderers = [];

    private Motion? _levelSpecificClip;

    [Networked]
    public partial int IdleIndex { get; private set; }

    public void SetIdleAnimation(CharacterAnimationRenderer renderer)
    {
        renderer.ReplaceAnimation(
            IdleStateId,
            _levelSpecificClip ?? _idleAnimationAsset.PotentialIdles.ElementAtOrDefault(IdleIndex)
        );
        renderer.SetIdleState(true);
    }

    /// <summary>It wins over the chosen variation, also where that is shown already.</summary>
    public void SetLevelSpecificIdleClip(Motion? clip)
    {
        _levelSpecificClip = clip;
        Array.ForEach(_renderers, SetIdleAnimation);
    }

    public void SetRandomIdleIndex()
    {
        if (HasStateAuthority)
        {
            IdleIndex = Application.Random.Range(0, _idleAnimationAsset.PotentialIdles.Length);
        }
    }

    protected override void Awake() =>
        _renderers = [
            .. new[]
            {
                _hitboxUpdater?.HitboxesCharacterAnimationRenderer,
                _characterRenderRoot?.GetCharacterAnimationRenderer(ViewContext.ThirdPersonView),
            }.OfType<CharacterAnimationRenderer>(),
        ];

    protected override void Spawned()
    {
        SetRandomIdleIndex();
        Array.ForEach(_renderers, renderer => renderer.IdleHeadStart = Object.Id.Raw % 16 * HeadStart);
    }

    protected override void Despawned() => _levelSpecificClip = null;

    protected override void Render()
    {
        var mayIdle = !_heistAlertnessIndicator.IsAlerted;
        foreach (var renderer in _renderers)
        {
            renderer.SetIdleState(mayIdle);
        }
    }
}
