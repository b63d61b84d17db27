using Engine.Tweening;

namespace Engine.Tests.Tweening;

public sealed class TweenTests : IDisposable
{
    private readonly TestApplication _test = new();
    private float _value;

    [Fact]
    public void Each_step_of_a_sequence_starts_where_the_last_ended_and_a_yoyo_goes_back_through_all()
    {
        var sequence = Tween.Sequence().Append(Move(10)).AppendInterval(1).Append(Move(30)).SetLoops(3, yoyo: true);
        float[] eachHalfSecond = [5, 10, 10, 10, 20, 30, 20, 10, 10, 10, 5, 0, 5, 10, 10, 10, 20, 30];

        foreach (var expected in eachHalfSecond)
        {
            sequence.IsPlaying.ShouldBeTrue();
            _test.Pass(0.5f);
            _value.ShouldBe(expected, tolerance: 0.01);
        }

        sequence.IsComplete.ShouldBeTrue();
    }

    [Fact]
    public void Completing_runs_every_callback_on_the_way_even_from_inside_one()
    {
        var story = new List<string>();
        var outer = Tween.Sequence();
        var inner = Tween
            .Sequence()
            .Append(Move(1).OnComplete(outer.Complete))
            .AppendCallback(() => story.Add("inner"));
        outer.Append(inner).Append(Tween.Sequence().OnComplete(() => story.Add("empty"))).Append(Move(8));
        outer.OnComplete(() => throw new IOException("Broken")).OnComplete(() => story.Add("outer"));

        _test.Pass(1);

        story.ShouldBe(["inner", "empty", "outer"]);
        _value.ShouldBe(8);
        _test.TakeErrors().ShouldHaveSingleItem();
    }

    [Fact]
    public void Who_skips_a_part_goes_on_with_the_next_from_its_beginning()
    {
        var first = Move(10);
        var story = Tween.Sequence().AppendInterval(1).Append(Tween.Sequence().Append(first)).Append(Move(20));
        _test.Pass(1.5f);

        first.Skip();
        _value.ShouldBe(10);
        _test.Pass(0.5f);
        _value.ShouldBe(15, tolerance: 0.01);

        first.Whole.Complete();
        (_value, story.IsComplete).ShouldBe((20, true));
    }

    [Fact]
    public void A_paused_tween_waits_and_one_whose_target_is_destroyed_dies_without_completing()
    {
        var target = _test.Create();
        var tween = Move(10).SetTarget(target).Pause();
        var ended = tween.ToTask();
        _test.Pass(2);

        tween.Play();
        _test.Pass(0.5f);
        target.DestroyImmediate();
        _test.Pass(1);

        _value.ShouldBe(5, tolerance: 0.01);
        (tween.IsKilled, ended.IsCompletedSuccessfully).ShouldBe((true, true));
    }

    [Fact]
    public void No_ease_jumps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            var steps = Enumerable.Range(0, 1000).Select(i => Math.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)));
            steps.Max().ShouldBeLessThan(0.01f, $"{ease}");
        }
    }

    public void Dispose() => _test.Dispose();

    private Tween Move(float end) => Tween.To(() => _value, value => _value = value, end, 1, Ease.Linear);
}
