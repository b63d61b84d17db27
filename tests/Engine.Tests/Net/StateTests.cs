/*
 * Checks the networked state of a Strongbox: which values arrive at clients, how they are rounded
 * or cut, how its collections behave and when changes are told. Tests of delivery spawn the
 * template on the host, let time pass and compare the host's box with its Twin on the client. The
 * others write straight into the template and need no session. Diary collects what the box is told
 * about its changes, so its order shows when that happened.
 */
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class StateTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each one asks for its own template.
    /// </summary>
    private readonly Strongbox _template = Strongbox.Template();

    [Fact]
    public void State_of_every_kind_reaches_a_client_and_one_who_joins_later()
    {
        using var session = TestSession.Start(1, TestSessionOptions.PoorLine, _template);
        var (box, spare) = (session.Host.Runner.Spawn(_template)!, session.Host.Runner.Spawn(_template)!);

        (box.Level, box.IsOpen, box.Code, box.Rounded, box.Exact) = (-3, true, uint.MaxValue, 1.23456f, 1.23456f);
        (box.Dial, box.Best, box.Label) = (
            new Vector2(-0.5f, 90),
            new Ingot(Metal.Gold, 0.1f, true),
            "Fifteen letters😀"
        );
        (box.Neighbour, box.Spare) = (spare.Object, spare);
        // The local is a view of the box's state and not a copy, as the write through it must show
        // up in the twins.
        var serials = box.Serials;
        serials[599] = int.MinValue;
        box.Ingots.Add(new Ingot(Metal.Silver, 2, false));
        box.Ingots.Add(box.Best);
        // Moves the gold ingot to the front, so the twins must hold just that one.
        box.Ingots.RemoveAt(0);
        spare.Stock.TryAdd(Metal.Silver, 7);
        // Joins after all the writes and so has to get the whole state at once, not the changes
        // one by one.
        session.Join();
        session.Pass(1);

        // The host is among the peers, so rounding and cutting happen when a value is written:
        // 1.23456 becomes 1235 thousandths, and the emoji that finds no room is dropped whole, not
        // as half a surrogate pair.
        foreach (var peer in session.Peers)
        {
            var seen = peer.Twin(box);
            (seen.Level, seen.IsOpen, seen.Code, seen.Rounded, seen.Exact).ShouldBe(
                ((sbyte)-3, true, uint.MaxValue, 1235 * 0.001f, 1.23456f)
            );
            (seen.Dial.X, seen.Best, seen.Label).ShouldBe(
                (-0.5f, new Ingot(Metal.Gold, 0.1f, true), "Fifteen letters")
            );
            (seen.Neighbour, seen.Spare).ShouldBe((peer.Twin(spare).Object, peer.Twin(spare)));
            seen.Serials[599].ShouldBe(int.MinValue);
            seen.Ingots.ToArray().ShouldBe([box.Best]);
            seen.Spare!.Stock.ToArray().ShouldBe([new(Metal.Silver, 7)]);
        }
    }

    /// <summary>
    /// The rows pin rounding to a near thousandth, such as -2.6 to -3, and the values that have
    /// none: NaN becomes 0 and infinity the largest int.
    /// </summary>
    [Theory]
    [InlineData(0.99f, 990)]
    [InlineData(0.0015f, 1)]
    [InlineData(-0.0026f, -3)]
    [InlineData(float.NaN, 0)]
    [InlineData(float.PositiveInfinity, int.MaxValue)]
    public void Floats_are_stored_in_thousandths(float value, int word) => Thousandths.From(value).ShouldBe(word);

    [Fact]
    public void What_lies_in_the_gaps_of_a_structure_does_not_count()
    {
        var ingot = new Ingot(Metal.Gold, 1, true);
        var soiled = ingot;
        // Soils a byte that belongs to no field. The two ingots are equal field by field but not
        // byte by byte, and Contains must still find the one by the other.
        System.Runtime.InteropServices.MemoryMarshal.AsBytes(new Span<Ingot>(ref soiled))[2] = 0xAB;

        _template.Ingots.Add(soiled);

        _template.Ingots.Contains(ingot).ShouldBeTrue();
    }

    [Fact]
    public void A_full_collection_refuses_and_stays_as_it_was()
    {
        // Gold is set twice and takes one place, so two keys fill the stock. The third key throws,
        // and the entries keep their values and the order in which they first came.
        var stock = _template.Stock;
        (stock[Metal.Gold], stock[Metal.Silver], stock[Metal.Gold]) = (1, 2, 3);

        Should.Throw<InvalidOperationException>(() => stock[Metal.None] = 4);

        stock.ToArray().ShouldBe([new(Metal.Gold, 3), new(Metal.Silver, 2)]);
        default(NetworkArray<int>).Length.ShouldBe(0);
    }

    [Fact]
    public void Properties_are_found_by_name_behind_those_of_the_base_class()
    {
        string[] names = ["Level", "IsOpen", "Dial", "Best", "Label", "Neighbour", "Diary"];

        // Offsets count words: Dial at 5 takes two, so Best begins at 7. Diary is not part of the
        // networked state, hence null.
        names.Select(name => _template.Layout.Find(name)?.Offset).ShouldBe([0, 1, 5, 7, 10, 19, null]);
    }

    [Fact]
    public void Changes_are_told_once_after_the_tick_with_the_state_before_and_what_they_change_before_the_next()
    {
        using var session = TestSession.Start(1, default, _template);
        var box = session.Host.Runner.Spawn(_template)!;
        var script = session.Host.Game.Create().Add<Scripted>();
        script.OnTick = () =>
        {
            var stock = box.Stock;
            (stock[Metal.Gold], stock[Metal.Gold], box.Code) = (1, 5, 42);
            // Marks the end of the writes within the tick. The news comes behind it, and the two
            // writes of gold are told as one change from 0 to 5.
            box.Diary.Add("written");
            script.OnTick = null;
        };

        session.Step();
        box.Diary.ShouldBe(["written", "gold 0 to 5, code was 0", "level 0 to 1"]);

        session.Pass(0.2f);
        // On the host Level changes as a consequence of the gold being told, so it comes second.
        // The client gets both together and tells Level first.
        session.Client().Twin(box).Diary.ShouldBe(["level 0 to 1", "gold 0 to 5, code was 0"]);
    }

    [Fact]
    public void What_a_proxy_writes_is_told_to_nobody_and_lasts_until_the_next_snapshot()
    {
        using var session = TestSession.Start(1, default, _template);
        var box = session.Host.Runner.Spawn(_template)!;
        session.Pass(0.2f);
        var proxy = session.Client().Twin(box);

        // The host's value did not change, yet the snapshots must bring the proxy back to 0, and
        // neither step may enter its diary.
        proxy.Level = 9;
        session.Step(3);

        (proxy.Level, box.Level).ShouldBe(((sbyte)0, (sbyte)0));
        proxy.Diary.ShouldBeEmpty();
    }
}
