/*
 * Names changes to CharacterStats, so that callers can write them as words and join them with +.
 * Each amount is a fraction of the base value: 0.1 adds a tenth, -0.1 takes one away.
 */
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.CharacterStats>;
using Change = Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.CharacterStats>;

namespace Content.Stats;

/// <summary>The words in which armour, stances and skills change how a character moves and is noticed.</summary>
internal static class CharacterChanges
{
    /// <summary>
    /// Covers all three directions, so joining it with Forward or Sideways puts a second modifier
    /// on the same field.
    /// </summary>
    public static Change Speed(float share) =>
        Forward(share) + Sideways(share) + Share(share, nameof(CharacterStats.BackwardSpeed));

    public static Change Forward(float share) => Share(share, nameof(CharacterStats.ForwardSpeed));

    public static Change Sideways(float share) => Share(share, nameof(CharacterStats.StrafeSpeed));

    /// <summary>
    /// Changes the time to be spotted along with the concealment; Concealed changes the concealment
    /// alone.
    /// </summary>
    public static Change Unnoticed(float share) =>
        Share(share, nameof(CharacterStats.Concealment), nameof(CharacterStats.TimeToSpotMultiplier));

    public static Change Concealed(float share) => Share(share, nameof(CharacterStats.Concealment));

    public static Change Footsteps(float share) => Share(share, nameof(CharacterStats.FootstepNoiseLevel));

    public static Change Landings(float share) => Share(share, nameof(CharacterStats.LandNoiseLevel));

    /// <summary>
    /// This is a duration, as are the two below: a negative share makes the character quicker.
    /// </summary>
    public static Change CrouchTime(float share) => Share(share, nameof(CharacterStats.CrouchDuration));

    public static Change AimTime(float share) => Share(share, nameof(CharacterStats.AimDownSightsDuration));

    public static Change SprintRecovery(float share) => Share(share, nameof(CharacterStats.SprintRecoveryDuration));
}
