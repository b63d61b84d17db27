/*
 * Turns the server's events into sounds, tracers, marks on walls and muzzle flashes on this
 * person's machine. Each handler finds the body that the event names, and shots and hits treat the
 * person's own avatar differently from the others. Shots and hits also note the body in
 * _fightsUntil, which Update counts to set the music. Hands has to be set before the person's own
 * shots or hits are shown.
 */
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Network;
using Legacy.Schema;
using Legacy.Sound;
using static Legacy.Effects.SoundParticleTable;
using static Legacy.Items.WeaponDefs;

namespace Legacy.Arcade.Match;

/// <summary>Lets a person see and hear what the server tells: shots, hits, abilities and cheers.</summary>
internal sealed class MatchShow : GlobalEventListener
{
    private const float PelletSpread = 4;
    /// <summary>
    /// Caps what is drawn for one shot: a weapon with 8 pellets shows 6.
    /// </summary>
    private const int MostPellets = 6;
    private const float SecondsOfFight = 5;

    /// <summary>
    /// For each body, the time until which it counts as fighting. Entries run out by time and are
    /// removed only when a map has loaded.
    /// </summary>
    private readonly Dictionary<Entity, float> _fightsUntil = [];
    private int _fighters;

    public ArcadeHands Hands { get; set; } = null!;

    private ArcadeGuest Guest => SceneObject.Require<ArcadeGuest>();

    public override void SceneLoadLocalDone(string inMap)
    {
        _fightsUntil.Clear();
        Application.Scenes.Active.Add(Impacts.Build());
    }

    public override void OnEvent(CreateBulletEvent inEvent)
    {
        // Noted before anything can return, so that the music reacts even if no effects can be
        // shown.
        NoteFight(inEvent.Source);
        if (
            HitEffects.Instance is not { } effects
            || inEvent.Source?.SceneObject.Get<ArcadePlayer>() is not { Weapon: { } weapon } shooter
        )
        {
            return;
        }

        var isOwn = shooter == Guest.Avatar;
        // A thrown weapon has neither flash nor tracer, so the sound of the throw is all there is
        // to show.
        if (GetWeaponClass(weapon.WeaponID) == WeaponClass.Explosive)
        {
            effects.Play(ArcadeSounds.Throw, shooter.Eyes);
            return;
        }

        if (isOwn)
        {
            Hands.Shoot(weapon);
        }
        else
        {
            shooter._flash.Flash();
        }

        // One's own shots start at the hands, those of others at the flash on their body. This is
        // for show only, as the trace below starts at the shooter's eyes.
        var muzzle = isOwn ? Hands.Muzzle : shooter._flash.Transform.Position;
        effects.Play(SoundOf(weapon), muzzle);
        var figures = Application.Scenes.FindAll<IFigure>();
        for (var pellet = 0; pellet < Math.Min((int)weapon.Pellets, MostPellets); pellet++)
        {
            // The first pellet keeps the exact direction from the event. The others are scattered
            // here, so they need not match what the server worked out.
            var way = pellet == 0 ? inEvent.Direction : Ballistics.Spread(inEvent.Direction, PelletSpread);
            var impact = Ballistics.Trace(figures, shooter.Side, shooter.Eyes, way);
            effects.DrawTracer(muzzle, impact.Place);
            // Without a wall there is only the tracer. A wall whose object has no
            // SoundParticleMaterial still gets a decal.
            if (impact.Wall is { } wall)
            {
                effects.Show(
                    HitEffects.SurfaceOf(wall.Collider),
                    DestructionDefs.DamageType.ShotMedium,
                    wall.Point,
                    Quaternion.LookRotation(wall.Normal),
                    wall.Collider.SceneObject.Get<SoundParticleMaterial>()?.DoDecal ?? true
                );
            }
        }
    }

    public override void OnEvent(Player_DamageEvent inEvent)
    {
        NoteFight(inEvent.Target);
        if (HitEffects.Instance is not { } effects || inEvent.Target is not { IsAttached: true } target)
        {
            return;
        }

        var (place, isOwn) = (target.SceneObject.Transform.Position + inEvent.Offset, target == Guest.Avatar?.Entity);
        if (isOwn)
        {
            effects.Play(ArcadeSounds.Flesh, place);
        }
        else
        {
            // A zero vector gives no direction to look along, so a hit without one sprays upwards.
            var away = inEvent.SourceDirection == default ? Vector3.UnitY : inEvent.SourceDirection;
            effects.Show(
                Material.Flesh,
                DestructionDefs.DamageType.ShotMedium,
                place,
                Quaternion.LookRotation(away),
                doDecal: false
            );
        }

        // The null check matters: without it, an event with no source would equal a missing
        // avatar, and the person would hear a hit that they did not make.
        if (inEvent.Source is not null && inEvent.Source == Guest.Avatar?.Entity)
        {
            effects.Play(inEvent.IsHead ? ArcadeSounds.HeadHit : ArcadeSounds.Hit, Hands.Muzzle, 0.6f);
        }
    }

    public override void OnEvent(Player_ThrowingKnifeStaticHitEvent inEvent) =>
        HitEffects.Instance?.Show(
            (Material)inEvent.Material,
            DestructionDefs.DamageType.Knife,
            inEvent.Position,
            Quaternion.Identity,
            doDecal: false
        );

    public override void OnEvent(Player_ThrowingKnifeDynamicHitEvent inEvent) =>
        HitEffects.Instance?.Play(ArcadeSounds.Flesh, inEvent.Position);

    public override void OnEvent(Player_AbilityUsedEvent inEvent) => PlayAt(inEvent.Source, ArcadeSounds.Ability);

    public override void OnEvent(Player_RefillEvent inEvent) => PlayAt(inEvent.Target, ArcadeSounds.Metal);

    public override void OnEvent(G_PlayerChatterEvent inEvent) => PlayAt(inEvent.Source, ArcadeSounds.Cheer);

    /// <summary>The music follows how many have shot or been hit lately.</summary>
    protected override void Update()
    {
        var fighters = 0;
        foreach (var until in _fightsUntil.Values)
        {
            fighters += until > Clock.Time ? 1 : 0;
        }

        // The music manager is looked up and told only when the number changes, not in each frame.
        if (fighters != _fighters)
        {
            _fighters = fighters;
            Application.Scenes.FindFirst<MusicManager>()?.OnBattleUpdate(fighters);
        }
    }

    private void NoteFight(Entity? body)
    {
        if (body is not null)
        {
            // A further shot or hit moves the end on instead of adding to it: shots at 10 and 12
            // seconds make the body count until 17.
            _fightsUntil[body] = Clock.Time + SecondsOfFight;
        }
    }

    private static Engine.Audio.AudioClip SoundOf(WeaponItem weapon) =>
        GetWeaponClass(weapon.WeaponID) switch
        {
            WeaponClass.Shotgun => ArcadeSounds.Shotgun,
            WeaponClass.Pistol or WeaponClass.SMG => ArcadeSounds.Pistol,
            _ => ArcadeSounds.Rifle,
        };

    private static void PlayAt(Entity? body, Engine.Audio.AudioClip clip)
    {
        // A body may already be detached when its event arrives, and then nothing is played.
        if (body is { IsAttached: true })
        {
            HitEffects.Instance?.Play(clip, body.SceneObject.Transform.Position + Vector3.UnitY);
        }
    }
}
