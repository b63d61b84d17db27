using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The cells of a column, one for each row.</summary>
public abstract class ScoreboardColumnPresenter<TScore, TPresenter> : ComponentPresenter<IScoreboardColumnModel>
    where TPresenter : Component
{
    [Serialized]
    internal CollectionPresenter<ScoreboardCell<TScore>, TPresenter> _scoresPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(IScoreboardColumnModel model) =>
        [
            _scoresPresenter.Bind<IReadOnlyReactiveCollection<ScoreboardCell<TScore>>>(
                ((ScoreboardColumnModel<TScore>)model).Scores
            ),
        ];
}

public sealed class IntScoreboardColumnPresenter : ScoreboardColumnPresenter<int, IntScorePresenter>;

public sealed class IntScoreCollectionPresenter : CollectionPresenter<ScoreboardCell<int>, IntScorePresenter>;

public sealed class FloatScoreboardColumnPresenter : ScoreboardColumnPresenter<float, FloatScorePresenter>;

public sealed class FloatScoreCollectionPresenter : CollectionPresenter<ScoreboardCell<float>, FloatScorePresenter>;

public abstract class ScorePresenter<TScore> : ComponentPresenter<ScoreboardCell<TScore>>
{
    /// <summary>A format for the score.</summary>
    [Serialized]
    internal LocalisationKey _localisationKey;

    [Serialized]
    internal LocaliseText _text = null!;

    public override IEnumerable<IDisposable> BindInternal(ScoreboardCell<TScore> model)
    {
        _text.SetLocaliser(_localisationKey.LocaliseFormatReactive(model.Score));
        return [];
    }
}

public class IntScorePresenter : ScorePresenter<int>;

/// <summary>A count that is worth money, in thousands. Nothing has no unit.</summary>
public sealed class LootScorePresenter : IntScorePresenter
{
    public override IEnumerable<IDisposable> BindInternal(ScoreboardCell<int> model) =>
        [
            model.Score.Subscribe(score =>
                _text.SetLocaliser(score == 0 ? Localiser.Verbatim("0") : _localisationKey.LocaliseFormat(score))
            ),
        ];
}

public sealed class FloatScorePresenter : ScorePresenter<float>;
