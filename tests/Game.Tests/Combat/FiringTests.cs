/*
 * Checks firing, reloading, recoil and penetration by putting characters with a FixedLoadout into
 * an Arena and stepping it tick by tick. Input is set on the puppet of the peer that controls the
 * character, and results are read from the host's character and from its twins on the other peers.
 * Bullets are gathered after every single step, because NewBullets covers only the latest one.
 * DamageOf and ShouldFollowThePattern work out separately what the fired bullets should have done.
 */
using Content.Levels;
using Engine.Time;
using Game.Tests.Characters;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Combat;

public sealed class FiringTests
{
    /// <summary>
    /// High enough that no burst here kills the target, so the health lost equals the sum of the
    /// damage.
    /// </summary>
    private const int Health = 100_000;

    /// <summary>
    /// At 60 ticks a second the sixth tick starts 0.083 s after the first. Rounds 0.007 s apart
    /// leave at 0 to 0.077 s, which makes 12, several of them within one tick. Held for 20 ticks
    /// the same firearm stops at its magazine of 30. The Weaver finishes its three rounds even if
    /// the trigger is let go after one tick, and neither it nor the Stoker goes on while the
    /// trigger stays down.
    /// </summary>
    [Theory]
    // firearm, seconds between rounds, ticks with the trigger held, rounds that leave
    [InlineData("Drover", 0.095f, 60, 11)]
    [InlineData("Drover", 0.007f, 6, 12)]
    [InlineData("Drover", 0.007f, 20, 30)]
    [InlineData("Weaver", 0.066f, 1, 3)]
    [InlineData("Weaver", 0.066f, 60, 3)]
    [InlineData("Stoker", 0.5f, 60, 1)]
    public void A_burst_is_the_same_for_host_and_shooter_and_follows_the_firearms_numbers(
        string firearm,
        float cooldown,
        int heldTicks,
        int rounds
    )
    {
        // The target stands 4 m away, between the two ranges, so the falloff has a part in every
        // hit. DamageOf repeats the 2 and the 6 and has to change with them.
        var stats = Fighters.Steady(firearm) with
        {
            FireCooldownDuration = cooldown,
            DamageFalloffStartRange = 2,
            DamageFalloffEndRange = 6,
        };
        using var arena = new Arena(
            Fighters.Online(1),
            new Puppet(),
            new FixedLoadout
            {
                Firearm = stats,
                HitPoints = new() { MaxHealth = Health },
            }
        );
        var (session, client) = (arena.Session, arena.Session.Client());
        var (shooter, target) = (arena.Spawn(client), arena.Spawn(null, new(0, 0, 4)));
        session.Pass(3);
        var own = client.Twin(shooter);
        own.TurnTowards(target.Body.SpineHitbox.Position);
        session.Step();
        // Without this the same turn would be added again on every tick.
        own.Puppet.Input.AimDelta = default;
        session.Pass(0.5f);
        // Taken before the first round, since the whole pattern is measured from this look.
        var (look, damage) = (shooter.Controller.FixedData.LookPitchYaw, 0);
        var (decided, predicted) = (new List<FiredShot>(), new List<FiredShot>());

        // The 20 ticks after the longest hold give the delayed input time to reach the host and
        // the results time to come back.
        for (var tick = 0; tick < 80; tick++)
        {
            own.Puppet.Input.DesiresFiring = tick < heldTicks;
            session.Step();
            decided.AddRange(shooter.NewBullets);
            predicted.AddRange(own.NewBullets);
            damage += shooter.NewBullets.Sum(bullet => DamageOf(bullet, stats));
        }

        // Order, origin and direction must match exactly, so a predicted round that the host never
        // fired, or fired otherwise, fails here.
        predicted
            .Select(bullet => (bullet.Shot, bullet.ShotOrigin, bullet.ShotDirection))
            .ShouldBe(decided.Select(bullet => (bullet.Shot, bullet.ShotOrigin, bullet.ShotDirection)));
        decided.Count.ShouldBe(rounds * stats.BulletsPerShot);
        // A round may consist of several pellets, but just one of them carries the sound.
        decided.Count(bullet => bullet.PlaySound).ShouldBe(rounds);
        ShouldFollowThePattern(decided, stats, new PitchYaw(look));
        damage.ShouldBeGreaterThan(0);
        foreach (var peer in session.Peers)
        {
            peer.Twin(shooter).Ammunition.ShouldBe(new((byte)(stats.MagazineSize - rounds), stats.InventorySize));
            peer.Twin(target).Health.ShouldBe(Health - damage);
        }
    }

    /// <summary>
    /// The magazine starts at 1 round. A full Drover needs 29 more, so 150 becomes 121, while a
    /// reserve of 4 gives only 5 in the magazine. A reserve of -1 does not run down, and a
    /// character without a player fills up without drawing on his reserve.
    /// </summary>
    [Theory]
    [InlineData("Drover", 150, true, 30, 121)]
    [InlineData("Drover", 4, true, 5, 0)]
    [InlineData("Drover", -1, true, 30, -1)]
    [InlineData("Drover", 4, false, 30, 4)]
    [InlineData("Stoker", 42, true, 7, 36)]
    public void A_reload_takes_what_it_needs_from_a_players_reserve(
        string firearm,
        int reserve,
        bool isPlayer,
        int magazineAfter,
        int reserveAfter
    )
    {
        using var arena = new Arena(
            Fighters.Online(1),
            new Puppet(),
            new FixedLoadout { Firearm = Fighters.Steady(firearm) }
        );
        var (session, peer) = (arena.Session, isPlayer ? arena.Session.Client() : arena.Session.Host);
        var character = arena.Spawn(isPlayer ? peer : null);
        // Set on the host's character before time passes, so that the client has these numbers by
        // the time he reloads.
        character.SceneObject.Require<FixedLoadout>().Ammunition = new(1, reserve);
        session.Pass(2);
        var own = peer.Twin(character);
        own.Puppet.Input.DesiredCharacterState = CharacterState.Reloading;
        session.Step(3);
        own.Puppet.Input.DesiredCharacterState = CharacterState.Ready;

        var shown = new List<int>();
        for (var tick = 0; tick < 300; tick++)
        {
            // Nudged, he is mispredicted and repeats his ticks.
            character.Controller.SetPosition(character.Feet + Vector3.UnitX * 0.01f);
            session.Step();
            shown.Add(own.Ammunition.AmmoInMagazine);
        }

        // The magazine shown to the player may only rise. Had a repeated tick undone the reload
        // for a moment, a 30 would be followed by a 1.
        shown.ShouldBeInOrder();
        character.Ammunition.ShouldBe(new((byte)magazineAfter, reserveAfter));
        own.Ammunition.ShouldBe(character.Ammunition);
    }

    /// <summary>
    /// A player has 30 rounds and a reserve of 5, so he stops at 35. A character without a player
    /// refills to 30 without using the reserve, fires 20 more to reach the limit of 50, and ends
    /// with 10 and an untouched 5.
    /// </summary>
    [Theory]
    [InlineData(true, 35)]
    [InlineData(false, 50)]
    public void Holding_fire_empties_the_magazine_reloads_and_shows_each_round_once_to_a_bystander(
        bool isPlayer,
        int rounds
    )
    {
        using var arena = new Arena(
            Fighters.Online(1),
            new Puppet(),
            new FixedLoadout { Firearm = Fighters.Steady("Drover") with { InventorySize = 5 } }
        );
        var (session, bystander) = (arena.Session, arena.Session.Client());
        var shooter = arena.Spawn(isPlayer ? session.Host : null);
        session.Pass(2);
        var (fired, seen) = (new List<Shot>(), new List<Shot>());

        for (var tick = 0; tick < 8 * TickLoop.Rate; tick++)
        {
            // Counts rounds already fired on the host, which lets go of the trigger once 50 are
            // out.
            shooter.Puppet.Input.DesiresFiring = fired.Count < 50;
            session.Step();
            fired.AddRange(shooter.NewBullets.Select(bullet => bullet.Shot));
            seen.AddRange(bystander.Twin(shooter).NewBullets.Select(bullet => bullet.Shot));
        }

        fired.Count.ShouldBe(rounds);
        seen.ShouldBe(fired);
        shooter.Ammunition.ShouldBe(isPlayer ? default : new(10, 5));
    }

    [Fact]
    public void Ticks_without_input_neither_repeat_rounds_nor_save_them_up()
    {
        using var arena = new Arena(new Puppet(), new FixedLoadout { Firearm = Fighters.Exact });
        var shooter = arena.Enter();
        shooter.Puppet.Input.DesiresFiring = true;
        // Steps just as far as the first round, so the counts below start from 1.
        while (shooter.Gun.ShotsFired == 0)
        {
            arena.Session.Step();
        }

        // The trigger stays held through the countdown, yet the count must not move.
        arena.Match.CurrentState = MatchMode.State.Countdown;
        arena.Session.Pass(1);
        shooter.Gun.GetModel().ShotsFired.Value.ShouldBe(1);
        arena.Match.CurrentState = MatchMode.State.InProgress;
        // One tick after play resumes there is exactly one more round. Saved-up time would have
        // let several go at once.
        arena.Session.Step();

        shooter.Gun.GetModel().ShotsFired.Value.ShouldBe(2);
    }

    /// <summary>
    /// Without a pull the look returns to 0. With a pull of 9 degrees downwards, spread over 60
    /// ticks, the whole climb stays in the look: a climb of -4, for example, would leave it at 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(9, 1)]
    public void The_recoil_settles_unless_the_player_has_pulled_against_it(float pull, float shareKept)
    {
        using var arena = new Arena(new Puppet(), new FixedLoadout { Firearm = Fighters.Steady("Drover") });
        var shooter = arena.Enter();

        (shooter.Puppet.Input.DesiresFiring, shooter.Puppet.Input.AimDelta) = (true, new(pull / 60, 0));
        arena.Session.Step(60);
        (shooter.Puppet.Input.DesiresFiring, shooter.Puppet.Input.AimDelta) = (false, default);
        arena.Session.Step(2);
        // Has to be read before the next pass of time, in which the recoil settles.
        var climb = shooter.SceneObject.Require<DynamicRecoilSimulator>().TickEndPitchYaw.Pitch;
        arena.Session.Pass(1);

        climb.ShouldBeLessThan(-1);
        shooter.Controller.FixedData.LookPitch.ShouldBe(pull + shareKept * climb, 0.02f);
        shooter.Gun.GetSimulationOutput().CameraPitchYawOffset.ShouldBe(PitchYaw.Default);
    }

    [Fact]
    public void The_view_climbs_through_a_burst_and_never_jumps_ahead_of_a_round_to_come()
    {
        using var arena = new Arena(new Puppet(), new FixedLoadout { Firearm = Fighters.Steady("Drover") });
        var shooter = arena.Enter();
        shooter.Puppet.Input.DesiresFiring = true;
        var climbs = new List<float>();

        for (var tick = 0; tick < 30; tick++)
        {
            arena.Session.Step();
            // Upward pitch is negative, so the sign is turned to make a climb count as positive.
            climbs.Add(-shooter.Gun.GetSimulationOutput().CameraPitchYawOffset.Pitch);
        }

        // Before minus after is positive where the view drops. A view that ran ahead to the next
        // round's kick and fell back would show up as such a drop.
        climbs.Zip(climbs.Skip(1), (before, after) => before - after).Max().ShouldBeLessThan(0.1f);
    }

    [Fact]
    public void A_baked_pattern_is_the_simulated_one_and_stays_at_its_last_point()
    {
        var stats = Fighters.Steady("Drover");
        var baked = new BakedFirearmStats(new(), stats);
        using var arena = new Arena(new Puppet(), new FixedLoadout { Firearm = stats });
        var shooter = arena.Enter();

        shooter.Puppet.Input.DesiresFiring = true;
        arena.Session.Pass(3);

        var simulated = shooter.SceneObject.Require<DynamicRecoilSimulator>().TickEndPitchYaw;
        // Index 99 lies beyond the magazine of 30, so this also checks that a baked pattern
        // answers with its last point there.
        Vector2.Distance(baked.GetBakedShot(99).PitchYawEndOffset.Value, simulated.Value).ShouldBeLessThan(0.01f);
    }

    /// <summary>
    /// An unhindered hit does 34. One wooden wall halves it to 17 and a second one stops the
    /// bullet, as a single concrete wall does.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 34)]
    [InlineData("Glass", 1, 31)]
    [InlineData("Wood", 1, 17)]
    [InlineData("Wood", 2, 0)]
    [InlineData("Concrete", 1, 0)]
    public void Bullets_weaken_in_what_they_pass_and_stop_in_the_first_body(string? surface, int walls, int damage)
    {
        using var arena = new Arena(
            new Puppet(),
            new FixedLoadout
            {
                Firearm = Fighters.Exact with { HeadshotDamageMultiplier = 1 },
                HitPoints = new() { MaxHealth = 100 },
            }
        );
        var (near, far) = (arena.Spawn(null, new(0, 0, 6)), arena.Spawn(null, new(0, 0, 7)));
        // Walls stand at 2 and 3, in front of both targets. With no walls the loop does not run,
        // so the null surface is never parsed.
        for (var wall = 2; wall < 2 + walls; wall++)
        {
            arena.Session.Host.Do(() =>
                Blockout.Block(-2, 0, wall, 2, 3, wall + 0.1f).Material = Surfaces
                    .Materials[Enum.Parse<Surface>(surface!)]
                    .Value
            );
        }

        var shooter = arena.Enter();
        arena.Session.Pass(0.5f);
        shooter.TurnTowards(near.Body.SpineHitbox.Position);
        shooter.Puppet.Input.DesiresFiring = true;
        arena.Session.Step();
        (shooter.Puppet.Input.DesiresFiring, shooter.Puppet.Input.AimDelta) = (false, default);
        arena.Session.Step(3);

        (near.Health, far.Health, shooter.Health).ShouldBe((100 - damage, 100, 100));
        // Every wall reached counts as an impact, also the one that stops the bullet, and the body
        // adds one only if damage was done: one wooden wall gives 2, and so do two.
        shooter
            .Gun.GetSimulationOutput()
            .ShotsFiredThisFrame.Single()
            .Impacts.Count.ShouldBe(walls + Math.Sign(damage));
    }

    /// <summary>
    /// Falls in a straight line from MaxDamage at 2 m to MinDamage at 6 m, so 4 m gives the middle
    /// of the two. There is no clamping, which makes it valid only between those ranges.
    /// </summary>
    private static int DamageOf(FiredShot bullet, FirearmStats stats)
    {
        // Counts a bullet only if its sole impact is on a hitbox. A miss, or a bullet that met
        // something else as well, gives 0.
        if (bullet.Impacts is not [{ ImpactHitbox: { } hitbox } impact])
        {
            return 0;
        }

        var metres = Vector3.Distance(bullet.ShotOrigin, impact.ImpactPositionWorldSpace);
        var damage = stats.MaxDamage - (stats.MaxDamage - stats.MinDamage) * (metres - 2) / 4;
        return (int)MathF.Round(damage * (hitbox.SceneObject.Name == "Head" ? stats.HeadshotDamageMultiplier : 1));
    }

    /// <summary>
    /// Replays the recoil round by round from the same stats and compares each pellet with the
    /// direction this gives. The bullets must be in firing order, with all pellets of a round
    /// together, because they are cut into groups of BulletsPerShot.
    /// </summary>
    private static void ShouldFollowThePattern(List<FiredShot> bullets, FirearmStats stats, PitchYaw look)
    {
        var (random, offset, velocity) = (new DeterministicRandomCache(), PitchYaw.Default, Vector2.Zero);
        foreach (var (round, pellets) in bullets.Chunk(stats.BulletsPerShot).Index())
        {
            var shot = pellets[0].Shot;
            (shot.FireTime - bullets[0].Shot.FireTime).ShouldBe(round * stats.FireCooldownDuration, 0.001f);
            ((int)shot.BurstIndex).ShouldBe(round + shot.TickShotIndex);
            foreach (var (number, pellet) in pellets.Index())
            {
                // The random index has to be built just as the game builds it, or the spread will
                // differ. With one pellet per round, a BurstIndex of 2 and a TickShotIndex of 1
                // give index 3.
                var spread = stats.GetBulletSpread(
                    random,
                    (shot.BurstIndex + shot.TickShotIndex) * stats.BulletsPerShot + number
                );
                var expected = Vector3.Transform(Vector3.UnitZ, (look + offset).ToRotation() * spread.ToRotation());
                Vector3.Distance(pellet.ShotDirection, expected).ShouldBeLessThan(1e-4f);
            }

            // Runs after the comparison, because a round flies with the recoil of those before it.
            // The first one therefore leaves along the plain look, apart from its spread.
            stats.SimulateRecoil(
                random,
                offset,
                velocity,
                shot.BurstIndex,
                stats.FireCooldownDuration,
                out offset,
                out velocity
            );
        }
    }
}
