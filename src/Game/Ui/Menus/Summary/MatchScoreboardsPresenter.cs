/*
 * Passes the scoreboards of a match summary on to the ranked scoreboards presenter, whose binding
 * is all there is to release.
 */
using Engine.Content;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed class MatchScoreboardsPresenter : ComponentPresenter<MatchSummaryModel>
{
    [Serialized]
    internal RankedScoreboardsPresenter _scoreboardsPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model) =>
        [_scoreboardsPresenter.Bind<IReadOnlyReactiveCollection<ScoreboardModel>>(model.Scoreboards)];
}
