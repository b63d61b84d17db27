/*
 * Runs officers against the host's hero in simulated matches and checks how they use cover, go
 * round him and keep friends out of their line of fire. Each test starts its own match, places the
 * host, brings in officers and steps the game until a condition holds or its time is up. Where
 * officers have to hunt him for long, the hero is made invulnerable first, so that his death does
 * not cut the hunt short.
 */
using Engine.Behaviours;
using Engine.Mathematics;
using Engine.Time;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class HuntTests
{
    /// <summary>In the yard, in the packing room, in the shop and behind the house.</summary>
    private static readonly Vector3[] Hideouts =
    [
        Yard.InTheOpen,
        new(8, 0.35f, 10.5f),
        new(2, 0.35f, 3),
        new(4, 0.1f, -6),
    ];

    [Fact]
    public void Officers_hunt_somebody_from_cover_to_cover_and_none_goes_through_a_wall_or_gets_stuck()
    {
        using var match = TestMatch.Start("Tutorial");
        match.Host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
        var covers = match.Host.Application.Scenes.FindAll<Cover>();
        // They start 1.2 apart along x, at 8, 9.2, 10.4 and 11.6, so that nobody begins inside
        // another.
        for (var index = 0; index < 4; index++)
        {
            match.Spawn("Sergeant", new(8 + index * 1.2f, 0.2f, 17.3f));
        }

        var conduct = new Conduct(match.Host) { Patience = 12 };
        var taken = new HashSet<Cover>();

        foreach (var place in Hideouts)
        {
            match.Put(match.Host, place);
            // Twelve simulated seconds in each hideout, so the four of them make 48 seconds of
            // hunting.
            for (var tick = 0; tick < 12 * TickLoop.Rate; tick++)
            {
                match.Step();
                conduct.Watch();
                // Locks are gathered after every tick, because a look at the end would miss the
                // covers that officers have left by then. The set counts a cover once, however
                // often it is taken.
                taken.UnionWith(covers.Where(cover => cover.IsLocked));
            }
        }

        conduct.IsSound.ShouldBeTrue(string.Join("\n", conduct.Offences));
        taken.Count.ShouldBeGreaterThan(1);
        // Four officers may hold one cover each. A fifth lock would mean that somebody kept his
        // old cover when he took another.
        covers.Count(cover => cover.IsLocked).ShouldBeLessThanOrEqualTo(4);
    }

    [Fact]
    public void Riot_officers_go_round_somebody_whom_they_have_lost_and_say_so()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        match.Host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
        var (ear, place) = (new Ear(match.Host.Application), new Vector3(-5, 0.35f, -2.5f));
        match.Put(match.Host, place);
        var officers = Enumerable
            .Range(0, 3)
            .Select(index => match.Spawn("RiotOfficer", place + new Vector3(10, 0, 1.5f * index)))
            .ToList();
        match.Pass(8);

        // About 10.5 away from where they last met him, so the officers have to search.
        match.Put(match.Host, new(-14, 0.35f, -8));

        match.Until(() => ear.Count("Flanking") > 0, seconds: 12);
        match.Until(() => WidestAngle() > 60, seconds: 20);

        // Seen from the host's first place they stand within about 17 degrees, at (10, 0), (10,
        // 1.5) and (10, 3), so 60 degrees takes a real spread. Comparing an officer with himself
        // gives zero and leaves the maximum alone.
        float WidestAngle() => officers.Max(one => officers.Max(other => WayTo(one).AngleTo(WayTo(other))));

        Vector3 WayTo(AiAgent officer) => (officer.Transform.Position - match.Host.Position).Flat;
    }

    [Fact]
    public void An_officer_steps_out_from_behind_a_friend_before_he_fires()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        var (place, target) = (new Vector3(-5, 0.35f, -2.5f), match.Host.Hero.Require<AiAgent>());
        match.Put(match.Host, place);
        // The friend stands between the two and only 0.05 beside the line of fire, so a shot from
        // the officer's first place would have to pass through him.
        var friend = match.Think(place + new Vector3(7, 0, 0.05f), Trees.Wait(1000));
        var officer = match.Think(
            place + new Vector3(10, 0, 0),
            Trees.Repeat(Trees.Try(new ShootAtByBullet { Target = target }))
        );
        var gun = officer.SceneObject.Require<Loadout>();
        match.Step();
        var rounds = gun.AmmoInMagazine;

        // A magazine that holds less than before is the sign of the first shot, and positions are
        // measured right after it.
        match.Until(() => gun.AmmoInMagazine < rounds, seconds: 6);

        var line = (target.Transform.Position - officer.Transform.Position).Flat.Normalized;
        var toFriend = (friend.Transform.Position - officer.Transform.Position).Flat;
        // As the line has length one, the cross product's length is the friend's distance from the
        // line of fire. At the start it is 0.05.
        Vector3.Cross(line, toFriend).Length().ShouldBeGreaterThan(0.35f);
    }
}
