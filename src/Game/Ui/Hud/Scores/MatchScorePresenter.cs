/*
 * Keeps two score texts in step with the score model of a match between players. OnLocated binds
 * that model only for such modes; BindInternal then subscribes to the local team, to teams
 * entering or leaving the lookup and to the score of each team. Whatever changes, Show recomputes
 * both numbers from the whole lookup, so no running difference has to be kept right.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The points of the player's side at the left, and those of the best other side at the right.</summary>
public sealed class MatchScorePresenter : MatchWidget, IPresenter<ScoreKeeper.Model>
{
    [Serialized]
    internal SceneObject[] _sides = [];

    [Serialized]
    internal Text _ownText = null!;

    [Serialized]
    internal Text _rivalText = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private MatchModeCategory _category;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(ScoreKeeper.Model model)
    {
        Array.ForEach(_sides, side => side.IsActive = true);
        var scores = new CompositeDisposable();
        // Handed out before any score is followed, so that subscriptions added later, for teams
        // that enter after the binding, are disposed along with the rest.
        yield return scores;
        yield return _simulationModel.LocalPlayerTeam.Subscribe(_ => Show(model));
        yield return model.ScoreLookup.ObserveAdd().Subscribe(added => Follow(added.Value));
        yield return model.ScoreLookup.ObserveRemove().Subscribe(_ => Show(model));
        foreach (var (_, score) in model.ScoreLookup)
        {
            Follow(score);
        }

        void Follow(Score.Model score) => scores.Add(score.Score.Subscribe(_ => Show(model)));
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        // Show needs the category to choose between kills and cash, so it is set before the
        // binding that leads there.
        _category = mode.MatchModeCategory;
        if (mode.PlayerVersusPlayer)
        {
            this.Bind(mode.SceneObject.Require<ScoreKeeper>().GetModel()).AddTo(this);
        }
    }

    private void Show(ScoreKeeper.Model model)
    {
        var points = model.ScoreLookup.Select(team => KeyValuePair.Create(team.Key, team.Value.Score.Value));
        (_ownText.Value, _rivalText.Value) = Standing
            .Of(points, _simulationModel.LocalPlayerTeam.Value)
            .Written(_category);
    }
}
