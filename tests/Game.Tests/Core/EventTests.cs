/*
 * Checks two ways of passing events on: a bus with publishers chosen by key, and a property whose
 * value is itself a stream. Subscribers write what they hear into one list, which each test
 * compares as a whole, so a missing, extra or misplaced event fails. The test framework makes a
 * new instance for each test, so the list starts empty.
 */
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Core;

public sealed class EventTests
{
    private readonly List<object> _heard = [];

    [Fact]
    public void A_filter_stream_joins_old_and_new_publishers_of_its_keys_until_it_is_disposed()
    {
        var bus = new PubSub();
        var early = bus.GetPublisher<int, string>(2);
        // Nobody listens yet, and the bus does not keep the text for later subscribers.
        early.OnNext("lost");
        var even = bus.GetEventStream<int, string>(key => key % 2 == 0);
        even.Subscribe(_heard.Add);
        bus.GetEventStream<int, string>(3).Subscribe(text => _heard.Add($"three {text}"));

        early.OnNext("kill");
        bus.GetPublisher<int, string>(4).OnNext("revive");
        bus.GetPublisher<int, string>(3).OnNext("jump");
        // Same key, but another type of event, which makes it a separate channel.
        bus.GetPublisher<int, object>(2).OnNext("another channel");
        even.Dispose();
        early.OnNext("late");
        bus.GetPublisher<int, string>(6).OnNext("later");

        _heard.ShouldBe(["kill", "revive", "three jump"]);
    }

    [Fact]
    public void Traversing_follows_only_the_equipped_loadout()
    {
        var (first, second) = (new ReactiveProperty<string>("rifle"), new ReactiveProperty<string>("pistol"));
        var equipped = new ReactiveProperty<IObservable<string>>(first);
        using var changes = equipped
            .Traverse()
            .GetChangeObservable<string, object>()
            .Subscribe(change => _heard.Add($"{change.OldValue}>{change.NewValue}"));

        // The switch itself counts as a change, from the old stream's value to the new one's. From
        // then on the first stream is no longer heard.
        equipped.Value = second;
        first.Value = "unseen";
        second.Value = "shotgun";

        _heard.ShouldBe(["rifle>pistol", "pistol>shotgun"]);
    }
}
