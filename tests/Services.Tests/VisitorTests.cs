/*
 * Fills a small Visitors to its limits with in-memory connections and checks who is refused, who
 * is admitted and who is cut to make room. Enter admits in order and keeps each connection beside
 * its Visit, which is null after a refusal, so that IsCut can examine it later.
 */
using System.Net;
using Microsoft.AspNetCore.Connections;
using Services.Http;

namespace Services.Tests;

public sealed class VisitorTests
{
    private readonly Visitors _visitors = new(most: 5, mostOfAnAddress: 3);

    [Fact]
    public void When_all_places_are_taken_a_newcomer_gets_that_of_an_idle_one_of_the_address_that_has_most()
    {
        // Two and three make five, so the total and the second address are both at their limit.
        var (friends, crowd) = (Enter("10.0.0.1", 2), Enter("10.0.0.2", 3));
        crowd[0].Visit!.IsBusy = true;

        Enter("10.0.0.2", 1)[0].Visit.ShouldBeNull();
        var newcomer = Enter("10.0.0.3", 1)[0];

        (newcomer.Visit is null, IsCut(newcomer)).ShouldBe((false, false));
        friends.ShouldAllBe(one => !IsCut(one));
        // crowd[0] is busy, so the first idle one, crowd[1], loses its place.
        crowd.Select(IsCut).ShouldBe([false, true, false]);
    }

    private static bool IsCut((DefaultConnectionContext Connection, Visit? Visit) one) =>
        one.Connection.ConnectionClosed.IsCancellationRequested;

    private List<(DefaultConnectionContext Connection, Visit? Visit)> Enter(string address, int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(_ =>
                {
                    var connection = new DefaultConnectionContext
                    {
                        RemoteEndPoint = new IPEndPoint(IPAddress.Parse(address), 1),
                    };
                    return (connection, _visitors.Admit(connection));
                }),
        ];
}
