/*
 * Tests how the UI lets values change over time and holds back input meanwhile. Gather runs an
 * assignment and collects the tweens that subscribers add to the change, and a presenter bound to
 * the property switches when these have ended. GlobalTweenQueue keeps a blocker up until its last
 * tween is over. Time is moved by hand with Pass, so values can be read midway.
 */
using Content.Ui;
using Engine.Input;
using Engine.Reactive;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class AnimatedValueTests : IDisposable
{
    private readonly Workbench _bench = new();
    private readonly AnimatedReactivePropertyFactory _factory = new();
    private readonly ReactiveProperty<int> _level = new(1);

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void A_state_switches_when_the_counting_of_the_same_change_is_done()
    {
        var root = Workbench.Rect("Level");
        var template = root.Add<StateActivateSceneObjectPresenter<int>>();
        template._stateParents[1] = root.AddRect("Low").Add(new Text { Value = "low" }).SceneObject;
        template._stateParents[9] = root.AddRect("High").Add(new Text { Value = "high" }).SceneObject;
        var (animated, counted) = (_factory.GetAnimatedReactiveProperty(_level), 0);
        _bench.Show(template).Bind<AnimatedReactiveProperty<int>>(animated);
        animated.Subscribe(change =>
            change.AddTween(
                0,
                Tween.To(() => change.OldValue, value => counted = value, change.NewValue, 1, Ease.Linear)
            )
        );
        // Subscribing already delivers a change from 1 to 1, whose tween sets counted before any
        // time has passed.
        counted.ShouldBe(1);

        _factory.Gather(() => _level.Value = 9);

        // Halfway through the linear second the count is 1 + (9 - 1) * 0.5 = 5 and the old state
        // still shows; another 0.55 carries it past the end.
        _bench.Game.Pass(0.5f);
        (counted, _bench.Screen.ShownTexts.Single()).ShouldBe((5, "low"));
        _bench.Game.Pass(0.55f);
        (counted, _bench.Screen.ShownTexts.Single()).ShouldBe((9, "high"));
    }

    [Fact]
    public void Misuse_is_refused_and_leaves_the_property_working()
    {
        List<AnimatedReactiveProperty<int>.ChangeEvent> changes = [];
        _factory.GetAnimatedReactiveProperty(_level).Subscribe(changes.Add);

        Should
            .Throw<InvalidOperationException>(() => _level.Value = 2)
            .Message.ShouldStartWith("PushTweenGatherer must");
        _factory.Gather(() => _level.Value = 3);

        // The refused assignment has still stored its 2, so the next change runs from 2 to 3 and
        // not from 1.
        changes.Select(change => (change.OldValue, change.NewValue)).ShouldBe([(1, 1), (2, 3)]);
        // This event is kept beyond its Gather, after which no tween can join it.
        Should
            .Throw<InvalidOperationException>(() => changes[1].AddTween(0, Tween.Sequence()))
            .Message.ShouldStartWith("ChangeEvent is only valid");
    }

    [Fact]
    public void Queued_tweens_block_pointer_and_keys_until_the_last_has_ended_even_if_one_is_killed()
    {
        var (button, clicks) = (_bench.Show(Workbench.Button(Workbench.Rect("Go"))), 0);
        button.OnClickAsObservable().Subscribe(_ => clicks++);
        button.Button.Select();
        using var queue = new GlobalTweenQueue(_bench.Scope.Instantiate(Overlays.Blocker.Value));
        Tween[] tweens = [Tween.Call(9, () => { }), Tween.Call(9, () => { }), Tween.Call(1, () => { })];
        Array.ForEach(tweens, queue.AddToQueue);

        // Leaves only the tween of 1 second. Passing 1 below lifts the block only if the two
        // killed ones, of 9 each, take no time.
        tweens[1].Kill();
        tweens[0].Kill();
        _bench.Screen.Click(button);
        _bench.Screen.Press(Key.Return);
        (clicks, FullScreenBlocker.IsEnabled).ShouldBe((0, true));

        _bench.Game.Pass(1);
        _bench.Screen.Click(button);
        (clicks, FullScreenBlocker.IsEnabled).ShouldBe((1, false));

        // An answer that comes when the menus are gone.
        queue.Dispose();
        var late = Tween.Call(9, () => { });
        // A disposed queue has to kill what it is handed and leave the blocker down.
        queue.AddToQueue(late);
        (late.IsKilled, FullScreenBlocker.IsEnabled).ShouldBe((true, false));
    }
}
