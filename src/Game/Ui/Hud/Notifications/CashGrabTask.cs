/*
 * Gives a cash contest its objective, steal or deliver, through a model of its own. OnLocated
 * fills the model, binds it to the ObjectivePresenter and asks the banner to announce it. From
 * then on Update watches the cash the local player carries, and when he becomes laden or empty it
 * rewrites the model and reopens the panel, without a new banner.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A contest for cash has no chain of objectives; what the player is to do there depends on what he carries.</summary>
public sealed class CashGrabTask : MatchWidget
{
    private readonly LevelObjective.Model _task = new();

    [AutoGet]
    internal ObjectivePresenter _presenter = null!;

    [Serialized]
    internal Sprite _stealIcon = null!;

    [Serialized]
    internal Sprite _deliverIcon = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    [Inject]
    private Locator<IObjectiveBanner> _bannerLocator = null!;

    private bool _isLaden;

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        if (mode.MatchModeCategory == MatchModeCategory.CashGrab && _bannerLocator.TryGetInstance(out var banner))
        {
            // The model is filled first, because the banner is handed its description two lines
            // below.
            Describe();
            _presenter.Bind(_task).AddTo(this);
            banner.ShowObjectiveActivated(_task.Description.Value);
        }
    }

    protected override void Update()
    {
        // A missing player or inventory gives null, and null > 0 is false, so he counts as
        // carrying nothing.
        var isLaden = _simulationModel.LocalPlayer.Value?.LootInventoryModel?.LootCarriedInThousands.Value > 0;
        if (isLaden != _isLaden && Mode is { MatchModeCategory: MatchModeCategory.CashGrab })
        {
            _isLaden = isLaden;
            Describe();
            // It must follow Describe: the changed description starts closing the panel, and this
            // stops that swing and opens it with the new text.
            _presenter.StartOpenPanelTweener();
        }
    }

    private void Describe() =>
        (_task.Icon.Value, _task.Description.Value) = _isLaden
            ? (_deliverIcon, "OBJECTIVE_DELIVER_CASH")
            : (_stealIcon, "OBJECTIVE_STEAL_CASH");
}
