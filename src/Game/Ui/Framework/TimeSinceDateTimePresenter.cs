/*
 * Rewrites the text whenever the server's time changes, with the difference between that time and
 * the bound moment.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows how long ago a moment was, by the server's clock.</summary>
public sealed class TimeSinceDateTimePresenter : ComponentPresenter<DateTime>
{
    [AutoGet]
    internal Text _text = null!;

    [Inject]
    private IServerTime _serverTime = null!;

    [Inject]
    private HumanReadableTimeSpan _humanReadableTimeSpan = null!;

    /// <summary>
    /// Skips DateTime.MinValue, which would give a hugely negative span. Subtraction ignores
    /// DateTimeKind, so the model must be in the same time zone as the server's clock.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(DateTime model) =>
        [
            _serverTime
                .CurrentTime.Where(now => now != DateTime.MinValue)
                .Subscribe(now => _humanReadableTimeSpan.SetHumanReadableTimeSpan(_text, now - model)),
        ];
}
