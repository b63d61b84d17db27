using Engine.Content;
using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>One team's table: a list of names, and beside it a list for each kind of score.</summary>
public sealed class ScoreboardPresenter : ComponentPresenter<ScoreboardModel>
{
    private const float HeaderAlpha = 0.4f;

    [Serialized]
    internal PlayerOrBotCollectionPresenter _playerOrBotCollectionPresenter = null!;

    [Serialized]
    internal PolymorphicScoreboardColumnCollectionPresenter _scoreboardColumnCollectionPresenter = null!;

    [Serialized]
    internal Image _headerImage = null!;

    [Serialized]
    internal FriendAndEnemyDescriptionAsset _friendAndEnemyDescriptionAsset = null!;

    public override IEnumerable<IDisposable> BindInternal(ScoreboardModel model)
    {
        yield return _playerOrBotCollectionPresenter.Bind<IReadOnlyReactiveCollection<PlayerOrBotModel>>(
            model.PlayerOrBotModels
        );
        yield return _scoreboardColumnCollectionPresenter.Bind<IReadOnlyReactiveCollection<IScoreboardColumnModel>>(
            model.ScoreboardColumns
        );
        yield return model.TeamComparison.Subscribe(ShowSide);
    }

    private void ShowSide(TeamComparison comparison)
    {
        var color = comparison switch
        {
            TeamComparison.FriendlyTeam => _friendAndEnemyDescriptionAsset.FriendColor,
            TeamComparison.EnemyTeam => _friendAndEnemyDescriptionAsset.EnemyColor,
            TeamComparison.Unknown => _friendAndEnemyDescriptionAsset.NeutralColor,
            _ => throw new ArgumentOutOfRangeException(nameof(comparison)),
        };
        _headerImage.Color = color.WithAlpha(HeaderAlpha);
        if (comparison == TeamComparison.FriendlyTeam)
        {
            SceneObject.SiblingIndex = 0;
        }
    }
}

public sealed class ScoreboardCollectionPresenter : CollectionPresenter<ScoreboardModel, ScoreboardPresenter>;
