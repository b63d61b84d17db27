using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows how long a match took.</summary>
public sealed class PvEMatchSummaryPresenter : ComponentPresenter<MatchSummaryModel>
{
    [Serialized]
    internal Text _durationText = null!;

    [Inject]
    private HumanReadableTimeSpan _timeSpans = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model)
    {
        _timeSpans.SetHumanReadableTimeSpan(_durationText, TimeSpan.FromSeconds(model.MatchResults.Duration));
        return [];
    }
}
