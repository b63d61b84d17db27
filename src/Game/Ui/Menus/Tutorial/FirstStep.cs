using System.Reactive.Linq;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Shows its object while a step is the player's next, and while there is something to do at its end.</summary>
public class FirstStep : TutorialMilestoneSwitch
{
    private bool _isNext;
    private bool _isPossible = true;

    protected override void Switch(bool isOn)
    {
        _isNext = isOn;
        Show();
    }

    protected void Follow(IObservable<bool> isPossible) =>
        isPossible
            .Subscribe(now =>
            {
                _isPossible = now;
                Show();
            })
            .AddTo(SceneObject);

    private void Show() => SceneObject.IsActive = _isNext && _isPossible;
}

/// <summary>Something can be upgraded now.</summary>
public sealed class UpgradeStep : FirstStep
{
    [Inject]
    private void Inject(NotificationPipsFacade pips) =>
        Follow(pips.GetNotificationPip("Inventory").Upgrades.Select(static count => count > 0));
}

/// <summary>A safe has been brought home. The one for trophies is always there, and mostly shut.</summary>
public sealed class OpenSafeStep : FirstStep
{
    [Inject]
    private void Inject(SafeCatalogue safes) =>
        Follow(
            safes
                .GetCategoryInstances(SafeCategory.PVE)
                .ObserveCountChanged(notifyCurrentCount: true)
                .Select(static count => count > 0)
        );
}
