using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Keeps parts of the HUD from a newcomer until they mean something to him.</summary>
public sealed class DisplayHUDElementsOnTrigger : Component, ITriggerable
{
    [Serialized]
    internal List<HUDElementHolder.ButtonType> _buttonsToEnable = [];

    [Serialized]
    internal List<HUDElementHolder.PanelType> _panelsToEnable = [];

    [Serialized]
    internal bool _disableOnStart = true;

    [Inject]
    private Locator<HUDElementHolder> _hudElementHolder = null!;

    private bool _isRevealed;

    public void Trigger()
    {
        _isRevealed = true;
        SetActive(true);
    }

    protected override void Start()
    {
        if (_disableOnStart)
        {
            HideAsync().Forget();
        }
    }

    /// <summary>The level is there before the HUD.</summary>
    private async Task HideAsync()
    {
        await _hudElementHolder.ToTask(DestroyToken);
        if (!_isRevealed)
        {
            SetActive(false);
        }
    }

    private void SetActive(bool isActive)
    {
        if (_hudElementHolder.TryGetInstance(out var hud) && hud.IsAlive())
        {
            hud.SetAll(_buttonsToEnable, _panelsToEnable, isActive);
        }
    }
}
