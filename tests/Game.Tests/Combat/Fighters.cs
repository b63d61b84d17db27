/*
 * Gives the combat tests their firearm sheets and short ways to drive and read a character. The
 * sheets are altered copies, so sway, spread and kick can be left out where a test needs exact
 * aim. The members added to CharacterStateMachine look up components on its scene object at the
 * moment of the call, so they work the same on the host's character and on any peer's twin of it.
 * Tests set input through TurnTowards, step the session, then read NewBullets, Health or
 * Ammunition.
 */
using Content.Stats;
using Engine.Mathematics;
using Game.Tests.Characters;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Combat;

internal static class Fighters
{
    /// <summary>A round trip of 100 ms.</summary>
    public static TestSessionOptions Online(int clients) => new() { Clients = clients, Conditions = new(Delay: 0.05) };

    /// <summary>One of the game's firearms, in a hand that does not sway.</summary>
    public static FirearmStats Steady(string name) =>
        FirearmSheets.All[name].Value.FirearmStats with
        {
            PitchSwayAmplitude = 0,
            YawSwayAmplitude = 0,
        };

    /// <summary>The rifle, with every bullet on the crosshair.</summary>
    public static FirearmStats Exact =>
        Steady("Drover") with
        {
            BulletSpread = 0,
            MinKickVelocity = default,
            MaxKickVelocity = default,
        };

    extension(CharacterStateMachine character)
    {
        public HitPoints Vitals => character.SceneObject.Require<HitPoints>();
        public int Health => character.Vitals.GetModel().CurrentHealth.Value;
        public DamageDealer Dealer => character.SceneObject.Require<DamageDealer>();
        public DamageReceiver Receiver => character.SceneObject.Require<DamageReceiver>();
        public FirearmSimulator Gun => character.SceneObject.Require<FirearmSimulator>();
        public HitboxUpdater Body => character.SceneObject.Require<HitboxUpdater>();
        public NetworkAmmunitionState Ammunition => character.SceneObject.Require<FixedLoadout>().Ammunition;

        // The simulation output also lists bullets carried over from the previous render frame.
        // Dropping them lets a test add up NewBullets after each step and count every bullet once.
        public IEnumerable<FiredShot> NewBullets =>
            character.Gun.GetSimulationOutput().ShotsFiredThisFrame.Where(bullet => !bullet.IsFromPreviousRenderFrame);

        /// <summary>Has the next tick turn the crosshair onto a point.</summary>
        public void TurnTowards(Vector3 point)
        {
            // Aims from 1.65 above the feet, and reads the look from the render data of the peer
            // this character belongs to.
            var (way, look) = (point - character.Feet - new Vector3(0, 1.65f, 0), character.Controller.RenderData);
            // AimDelta is relative, so the current look is subtracted from the wanted one.
            // Positive pitch looks down, hence -way.Y: a point 1 below the eye and 1 away needs a
            // pitch of 45. The delta stays in the puppet's input, so a caller must clear it or
            // compute it anew before a further tick.
            character.Puppet.Input.AimDelta = new PitchYaw(
                float.RadiansToDegrees(MathF.Atan2(-way.Y, float.Hypot(way.X, way.Z))) - look.LookPitch,
                Scalars.DeltaAngle(look.LookYaw, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)))
            );
        }

        // Deals damage directly, without a bullet, so neither aim, firearm nor hitbox has a part
        // in the result.
        public DealDamageResult Strike(
            CharacterStateMachine victim,
            int amount,
            BulletDamageEffects effects = default
        ) =>
            character.Dealer.DealDamage(
                new(
                    victim.Receiver,
                    character.Feet,
                    victim.Feet,
                    character.Runner.SimulationTime,
                    amount,
                    false,
                    "Fist",
                    false,
                    true,
                    effects
                )
            );
    }
}
