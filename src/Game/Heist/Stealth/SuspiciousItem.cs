using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Something that tells of a heist to whoever sees it, until everybody knows.</summary>
public sealed class SuspiciousItem : Component, IPostInject
{
    [AutoGet]
    internal Perceived _perceived = null!;

    /// <summary>How much attention it takes to mind it.</summary>
    [Serialized]
    internal int _suspiciousTier;

    [Inject]
    private SuspiciousItemsManager _suspiciousItemsManager = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private GlobalHeistAlertness? _globalHeistAlertness;

    public int SuspiciousTier => _suspiciousTier;

    /// <summary>The first time, it is switched on before it has a manager.</summary>
    public void PostInject()
    {
        if (SceneObject.IsActiveInHierarchy)
        {
            _suspiciousItemsManager.AddSuspiciousItem(this);
        }
    }

    protected override void OnEnable()
    {
        _suspiciousItemsManager?.AddSuspiciousItem(this);
        _perceived.StartPerceptionOfMe();
    }

    protected override void Start() => FindAlertnessAsync().Forget();

    protected override void Update()
    {
        if (_globalHeistAlertness is { LoudMode: true })
        {
            SceneObject.IsActive = false;
        }
    }

    protected override void OnDisable()
    {
        _suspiciousItemsManager?.RemoveSuspiciousItem(this);
        _perceived.StopPerceptionOfMe();
    }

    private async Task FindAlertnessAsync()
    {
        _globalHeistAlertness = (await _matchModeLocator.ToTask()).SceneObject.Get<GlobalHeistAlertness>();
        if (_globalHeistAlertness is null)
        {
            // A contest, in which nobody minds a thing.
            SceneObject.IsActive = false;
            return;
        }

        _perceived.StartPerceptionOfMe();
    }
}
