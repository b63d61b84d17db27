using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation;

namespace Benchmarks;

/// <summary>Steps to the left and the right as one does who is shot at; the same way in every duel.</summary>
internal sealed class Strafer : SimulationBehaviour, IAiAgent
{
    private readonly Random _whim = new(3);
    private float _side = 1;
    private float _nextTurn;

    public void EnableAI() { }

    public void DisableAI() { }

    public void Tick(float deltaTime) { }

    public NetworkCharacterInput GetInput()
    {
        if (Runner.SimulationTime > _nextTurn)
        {
            _nextTurn = Runner.SimulationTime + 0.5f + _whim.NextSingle();
            _side = Math.Abs(Transform.Position.X) > 3 ? -Math.Sign(Transform.Position.X) : -_side;
        }

        return NetworkCharacterInputHelper.Default with
        {
            DesiredMovementFraction = new(_side, 0),
        };
    }
}
