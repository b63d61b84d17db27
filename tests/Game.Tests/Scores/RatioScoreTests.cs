using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Match;

namespace Game.Tests.Scores;

public sealed class RatioScoreTests
{
    [Theory]
    [InlineData(3, 0, 3f)]
    [InlineData(2, 3, 0.67f)]
    [InlineData(1, 8, 0.12f)]
    public void A_ratio_is_rounded_to_even_and_never_divides_by_zero(int kills, int deaths, float expected)
    {
        var score = new RatioScoreBehaviour { _numeratorTracker = new(), _denominatorTracker = new() };
        var cell = new ReactiveProperty<float>();
        score._numeratorTracker.CurrentEventsObservable.Value = kills;

        score.LinkToProperty(cell);
        score._denominatorTracker.CurrentEventsObservable.Value = deaths;

        cell.Value.ShouldBe(expected);
        Should.Throw<InvalidOperationException>(() => score.LinkToProperty(cell));
    }
}
