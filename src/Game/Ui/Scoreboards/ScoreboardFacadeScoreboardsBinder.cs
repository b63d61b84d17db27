using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the running match's scoreboards on the presenters below it.</summary>
public sealed class ScoreboardFacadeScoreboardsBinder
    : GetComponentsBinder<IReadOnlyReactiveCollection<ScoreboardModel>>
{
    [Inject]
    private ScoreboardFacade _scoreboardFacade = null!;

    protected override IReadOnlyReactiveCollection<ScoreboardModel> GetModel() =>
        _scoreboardFacade.GetModel().Scoreboards;
}
