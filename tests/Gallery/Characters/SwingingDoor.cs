/*
 * Sets a local rotation about the y axis straight from a clock, simulation time in ticks and
 * render time in frames, so no angle is carried over between calls.
 */
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Characters;

/// <summary>Opens and shuts for ever, whoever stands in its way.</summary>
[TickBefore(typeof(KCCHandler))]
internal sealed class SwingingDoor : SimulationBehaviour
{
    protected override void Tick() => Swing(Runner.SimulationTime);

    protected override void Render() => Swing(Runner.SimulationRenderTime);

    /// <summary>
    /// The input swings between -0.5 and 1.5, past both ends of the 0 to 1 blend, and repeats every
    /// 2π seconds.
    /// </summary>
    private void Swing(float time) =>
        Transform.LocalRotation = Quaternion.Euler(0, 95 * Scalars.SmoothStep(0, 1, 0.5f - MathF.Cos(time)));
}
