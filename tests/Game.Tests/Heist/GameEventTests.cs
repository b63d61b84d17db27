using Content.Heist;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;

namespace Game.Tests.Heist;

public sealed class GameEventTests : IDisposable
{
    private const GenericGameEventVariant Secured = GenericGameEventVariant.LootSecured;
    private const MetaDataType Total = MetaDataType.TotalLootSecuredAmount;

    private readonly TestApplication _test = new();
    private readonly ForwardingGameEventPublisher _team = new();

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(MetaDataType.None, GameEventCountMethod.Add, 3)]
    [InlineData(MetaDataType.None, GameEventCountMethod.Subtract, -3)]
    [InlineData(MetaDataType.None, GameEventCountMethod.ExactValue, 3)]
    [InlineData(Total, GameEventCountMethod.Add, 60)]
    [InlineData(Total, GameEventCountMethod.Subtract, -60)]
    [InlineData(Total, GameEventCountMethod.ExactValue, 20)]
    public void A_tracker_counts_in_its_way(MetaDataType output, GameEventCountMethod method, int expected)
    {
        var tracker = Listen(new Signal(Secured).Counting(output, method));

        Publish(Member(), 10, 30, 20);

        tracker.Value.ShouldBe(expected);
    }

    [Theory]
    [InlineData(MetaDataComparison.LessThan, 1)]
    [InlineData(MetaDataComparison.LessThanOrEqual, 3)]
    [InlineData(MetaDataComparison.Equal, 2)]
    [InlineData(MetaDataComparison.GreaterThanOrEqual, 6)]
    [InlineData(MetaDataComparison.GreaterThan, 4)]
    public void Only_events_that_meet_a_constraint_count_and_none_that_lacks_the_value(
        MetaDataComparison comparison,
        int sum
    )
    {
        var tracker = Listen(new Signal(Secured).With(Total, 2, comparison).Counting(Total));

        Publish(Member(), 1, 2, 4, null);

        tracker.Value.ShouldBe(sum);
    }

    [Fact]
    public void A_team_hears_members_old_and_new_once_each_and_not_those_who_have_left()
    {
        var (early, gone) = (Member(), Member());
        var tracker = Listen(new Signal(Secured).Counting(Total));
        var late = Member();
        _team.AddGameEventRoot(early);
        _team.RemoveGameEventRoot(gone);

        Publish(early, 1);
        Publish(late, 10);
        Publish(gone, 100);

        tracker.Value.ShouldBe(11);
    }

    private static void Publish(GameEventRoot root, params int?[] totals)
    {
        foreach (var total in totals)
        {
            root.GetGenericGameEventPublisher()
                .BuildAndPublish(
                    new GenericGameEventBuildInfo(Secured, null),
                    (_, record, required) =>
                    {
                        if (total is { } known && required.Contains(Total))
                        {
                            record.MetaData[Total] = known;
                        }
                    }
                );
        }
    }

    private GameEventRoot Member()
    {
        var root = _test.Create("Member").Add<GameEventRoot>();
        _team.AddGameEventRoot(root);
        return root;
    }

    private GenericGameEventTracker Listen(Signal signal)
    {
        var tracker = signal.Tracker().Build(new(new AssetLookup()));
        _team.Subscribe(tracker);
        return tracker;
    }
}
