/*
 * Shows kills, deaths and their ratio from two separate models, each bound through its own
 * interface with its own disposable. A report from either model stores the count, writes its text
 * and then recomputes the ratio from both stored counts, so the two may report in either order.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A character's kills and deaths, and how many of the first come to one of the second.</summary>
public sealed class KillDeathStatsPresenter
    : Component,
        IPresenter<DamageDealer.Model>,
        IPresenter<DamageReceiver.Model>
{
    [Serialized]
    internal Text _killsText = null!;

    [Serialized]
    internal Text _deathsText = null!;

    [Serialized]
    internal Text _ratioText = null!;

    private int _kills;
    private int _deaths;

    CompositeDisposable? IPresenter<DamageDealer.Model>.BindingDisposable { get; set; }

    CompositeDisposable? IPresenter<DamageReceiver.Model>.BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(DamageDealer.Model model) => [model.NumKills.Subscribe(UpdateKills)];

    public IEnumerable<IDisposable> BindInternal(DamageReceiver.Model model) =>
        [model.NumDeaths.Subscribe(UpdateDeaths)];

    internal void UpdateKills(int kills)
    {
        (_kills, _killsText.Value) = (kills, $"{kills}");
        UpdateKillDeathRatio();
    }

    internal void UpdateDeaths(int deaths)
    {
        (_deaths, _deathsText.Value) = (deaths, $"{deaths}");
        UpdateKillDeathRatio();
    }

    /// <summary>
    /// The cast comes before the division, so 7 kills and 3 deaths give 2.33 and not 2. Without a
    /// death there is nothing to divide by, and a dash stands in for the number.
    /// </summary>
    private void UpdateKillDeathRatio() =>
        _ratioText.Value =
            _deaths == 0 ? "-" : Math.Round((float)_kills / _deaths, 2).ToString(Cultures.Of(Application.Ui.Language));
}
