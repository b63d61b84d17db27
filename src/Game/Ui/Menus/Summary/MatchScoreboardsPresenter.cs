using Engine.Content;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed class MatchScoreboardsPresenter : ComponentPresenter<MatchSummaryModel>
{
    [Serialized]
    internal ScoreboardCollectionPresenter _scoreboardCollectionPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model) =>
        [_scoreboardCollectionPresenter.Bind<IReadOnlyReactiveCollection<ScoreboardModel>>(model.Scoreboards)];
}
