using Engine.Async;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A part of the HUD that follows the match's mode, which is spawned some time after the HUD is made.</summary>
public abstract class MatchWidget : UiComponent
{
    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private Scope _scope = null!;

    private MatchMode? _matchMode;

    /// <summary>The match's mode, or null before it is spawned and after it has gone.</summary>
    protected MatchMode? Mode => _matchMode is { Object.IsValid: true } ? _matchMode : null;

    protected override void Start() => LocateComponents().Forget();

    /// <param name="match">The scope in which that mode plays.</param>
    protected virtual void OnLocated(MatchMode mode, Scope match) { }

    private async Task LocateComponents()
    {
        _matchMode = await _matchModeLocator.ToTask(DestroyToken);
        OnLocated(_matchMode, _scope);
    }
}
