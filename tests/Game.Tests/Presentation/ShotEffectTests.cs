/*
 * Fires real shots at a wall and checks what they leave to see and hear: sounds, flashes, cases,
 * impacts and bullet holes. The constructor builds floor and wall and opens the room, so every
 * test starts with the same target. Pull holds the trigger for a moment, an Ear counts the sounds
 * started, and Shown and Holes count the effects alive. The remaining tests cover allocations in a
 * burst, a triggered effect and a server that loads no surfaces.
 */
using Content.Effects;
using Content.Geometry;
using Content.Levels;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Surface = Content.Levels.Surface;

namespace Game.Tests.Presentation;

public sealed class ShotEffectTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly FittingRoom _room;
    private readonly BoxCollider _wall;

    public ShotEffectTests()
    {
        Blockout.Block(-50, -1, -50, 50, 0, 50);
        _wall = _game.Create("Wall").Add(new BoxCollider { Size = new(40, 40, 1) });
        _wall.Transform.Position = new(0, 0, 6);

        // Like a shelf, it is drawn well inside its collider.
        var face = new MeshBuilder().Use(new Material("Wall"));
        // The collider's near side is at z 5.5 but the drawn face at z 5.8, so a mark placed where
        // the bullet hits would float 0.3 in front of the wall.
        face.Box(default, new(40, 40, 0.4f));
        face.Build("Wall").AddTo(_wall.SceneObject);
        _room = _game.Await(FittingRoom.OpenAsync());
        _wall.Material = Surfaces.Materials[Surface.Metal].Value;
    }

    /// <summary>
    /// Only enabled renderers count, as a hole that is not in use may still have its object.
    /// </summary>
    private List<MeshRenderer> Holes =>
        _room.Scope.Resolve<BulletHoles>().SceneObject.GetAllInChildren<MeshRenderer>().FindAll(hole => hole.Enabled);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Drover", null, true, "Fire", 1, 1)]
    [InlineData("Drover", null, false, "Fire", 1, 1)]
    [InlineData("Drover", "HushTubeStats", true, "FireSuppressed", 0, 1)]
    [InlineData("Porter", null, true, "Fire", 1, 1)]
    [InlineData("Stoker", null, true, "Fire", 1, 9)]
    [InlineData("Stoker", null, false, "Fire", 1, 9)]
    public void A_round_has_one_sound_and_one_case_and_each_of_its_bullets_a_mark(
        string firearm,
        string? attachment,
        bool isOwn,
        string sound,
        int flashes,
        int bullets
    )
    {
        var shooter = Dressed(_room.Enter("Tavrin", firearm, isOwn: isOwn, attachment: attachment));
        // The Ear must exist before the trigger is pulled, since it hears only later starts.
        var (model, ear) = (shooter.CurrentFirearmRenderer!, new Ear(_game.Application));
        var (flames, cases, sparks) = (0, 0, 0);

        Pull(shooter, ticks: 2);
        // The effects peak in different frames and then die away, so the largest count of each is
        // kept. By the end of the loop all pooled effects must be gone again.
        for (var frame = 0; frame < 120; frame++, _game.Step())
        {
            flames = Math.Max(flames, model._muzzleFlash._particleSystem.Particles.Length);
            cases = Math.Max(cases, model._shellEjector._particleSystem.Particles.Length);
            sparks = Math.Max(sparks, Shown<PooledParticleSystem>("MetalImpact"));
        }

        (ear.Count(sound), flames, cases, sparks, Holes.Count).ShouldBe((1, flashes, 1, bullets, bullets));
        (Shown<PooledParticleSystem>(""), Shown<Tracer>("")).ShouldBe((0, 0));
        // The marks must move along with the wall: from the drawn face at 5.8 to 6.8. Once the
        // wall is destroyed, they must go too.
        _wall.Transform.Position += Vector3.UnitZ;
        _game.Step();
        Holes.ForEach(hole => hole.Transform.Position.Z.ShouldBe(6.8f, tolerance: 0.01f));
        _wall.SceneObject.DestroyImmediate();
        _game.Step();
        Holes.ShouldBeEmpty();
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_body_bleeds_and_keeps_the_wall_whole_unless_particles_are_off(bool hasParticles, int impacts)
    {
        var shooter = Dressed(_room.Enter("Tavrin", "Porter", isOwn: true));
        Dressed(_room.Enter("PlateOfficer", "Porter", new(0, 0, 3), yaw: 180));
        // The setting is changed only after both are dressed, so it has to take effect in a
        // running match. Either way the body at z 3 stops the bullet before the wall at z 6, so
        // there is no hole.
        _room.Scope.Resolve<SettingsModel>().GraphicsSettings.ParticleSettings.Value.Value = hasParticles;

        Pull(shooter, ticks: 2);
        _game.Pass(0.2f);

        (Shown<PooledParticleSystem>("FleshImpact"), Holes.Count).ShouldBe((impacts, 0));
    }

    [Fact]
    public void A_bar_is_too_thin_for_a_mark()
    {
        var bar = new MeshBuilder().Use(new Material("Bar"));
        bar.Box(new(0, 2, 4), new(0.025f, 4, 0.025f));
        bar.Build("Bar").AddTo(_game.Create("Bar"));
        var effects = _room.Scope.Resolve<FxFacade>();

        // Passes the wall's own material, so only the shape drawn at this point, a bar 2.5
        // centimetres wide, can be the reason for refusing the mark. The same call at the wall
        // below does leave one.
        effects.LeaveBulletHole(_wall.Material, new(0, 1.5f, 4), Vector3.UnitZ, delay: 0);
        _game.Step();
        Holes.ShouldBeEmpty();

        effects.LeaveBulletHole(_wall.Material, new(0, 1.5f, 5.5f), Vector3.UnitZ, delay: 0);
        _game.Step();
        Holes.Count.ShouldBe(1);
    }

    [Fact]
    public void A_burst_allocates_nothing_and_ends_in_one_click()
    {
        // The police never run out of magazines.
        var shooter = Dressed(_room.Enter("Tavrin", "Drover", isOwn: true, team: NetworkTeamId.CopsId));

        // The loader polls in every seventh frame, and that is not free.
        var atRest = Allocations.Of(() => _game.Step(), repeats: 28);
        shooter.SceneObject.Require<Puppet>().Input.DesiresFiring = true;
        // A long burst first lets pools and caches grow to their full size, so that their growth
        // is not counted below.
        _game.Pass(12);
        // Waits for a well-filled magazine, so the measured steps fall into steady fire and not
        // into a reload.
        _game.Await(Engine.Async.Frame.Until(() => ((IFirearmSupply)shooter._loadout).Ammunition.AmmoInMagazine > 25));

        Allocations.Of(() => _game.Step(), repeats: 28).ShouldBe(atRest);

        var ear = new Ear(_game.Application);
        // The trigger is still held, so the magazine runs empty in this time. The click must come
        // once and not again in each frame that follows.
        _game.Pass(3);
        ear.Count("DryFire").ShouldBe(1);
    }

    [Fact]
    public void A_triggered_effect_is_seen_and_heard_and_leaves_nothing_behind()
    {
        var trigger = _game
            .Create("Vault")
            .Add(new PlayFXOnTrigger { _particleAndSoundFX = DoorEffects.Unsealing.Value });
        var ear = new Ear(_game.Application);

        trigger.Trigger();
        _game.Pass(0.5f);
        trigger.SceneObject.GetInChildren<ParticleSystem>()!.Particles.Length.ShouldBeGreaterThan(0);
        // Long enough for the effect to end; its object must then have left the trigger, which is
        // why no children may remain.
        _game.Pass(5);

        (ear.Count("Unsealed"), trigger.SceneObject.Children.Length).ShouldBe((1, 0));
    }

    [Fact]
    public void A_dedicated_server_loads_no_surfaces()
    {
        // The child scope replaces the match input with one for a server, while everything else
        // still comes from the room.
        using var server = _room.Scope.BuildChild(
            "Server",
            builder =>
            {
                builder.RegisterInstance(
                    new MatchInput(GameMode.Server, new(), null, null, null, false, default!, null, null)
                );
                builder.RegisterDataAsset(SurfaceEffects.Lookup.Value);
            }
        );
        var lookup = server.Resolve<PhysicMaterialFXLookup>();

        _game.Await(
            server
                .Resolve<TaskProgressFactory>()
                .CreateTaskProgress("Test", lookup.PreLaunchInitAsync, LogLevel.Trace)
                .Task
        );

        // The preparation above has run to its end, so the missing entry means that the server
        // skipped loading and not that it is still under way.
        lookup.GetRuntimeConfig(lookup.MetalMaterial).ShouldBeNull();
    }

    private int Shown<T>(string name)
        where T : Component =>
        _game.Application.Scenes.FindAll<T>().Count(each => each.Name.StartsWith(name, StringComparison.Ordinal));

    /// <summary>
    /// Holds the trigger for a number of sixtieths of a second; 2 make about 0.033 seconds, short
    /// enough that an automatic firearm fires a single round.
    /// </summary>
    private void Pull(CharacterRenderRoot shooter, int ticks)
    {
        var puppet = shooter.SceneObject.Require<Puppet>();
        puppet.EnableAI();
        puppet.Input.DesiresFiring = true;
        _game.Pass(ticks / 60f);
        puppet.Input.DesiresFiring = false;
    }

    /// <summary>
    /// Waits for the asynchronously loaded firearm and then until it is ready, since a trigger
    /// pulled too early would fire nothing.
    /// </summary>
    private CharacterRenderRoot Dressed(CharacterRenderRoot character)
    {
        _game.Await(Engine.Async.Frame.Until(() => character.CurrentFirearmRenderer is not null));
        _game.Pass(1.5f);
        return character;
    }
}
