/*
 * Holds a mark on a character that runs out by itself. Identify sets the mark and its end time and
 * wakes Render, which clears the mark once the time is over or the character is dead, and then
 * puts itself to sleep. Others follow the mark through the reactive model.
 */
using Engine.Content;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Whether this peer's player has lately seen who the character is.</summary>
public sealed class Identifiable : SimulationBehaviour, IRespawn, IProvideModelOutput<Identifiable.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    /// <summary>
    /// In simulation time. A new call replaces it rather than adding to it: 3 seconds given at 10
    /// and again at 11 end at 14.
    /// </summary>
    private float _identifyEndTime;

    public Model GetModel() => _model;

    public void Identify(float duration)
    {
        (_identifyEndTime, _model.Identified.Value) = (Runner.SimulationTime + duration, true);
        // Render pauses itself while there is no mark, so without this the new one would never run
        // out.
        ResumeRendering();
    }

    public void Unidentify() => (_identifyEndTime, _model.Identified.Value) = (0, false);

    public void Respawn() => Unidentify();

    protected override void Spawned() => Unidentify();

    protected override void Render()
    {
        if (!_model.Identified.Value)
        {
            // Reached in the frame after the mark was cleared, whichever way that happened.
            PauseRendering();
        }
        else if (Runner.SimulationTime > _identifyEndTime || _characterStateMachine.CurrentState == CharacterState.Dead)
        {
            Unidentify();
        }
    }

    public sealed class Model
    {
        public ReactiveProperty<bool> Identified { get; } = new();
    }
}
