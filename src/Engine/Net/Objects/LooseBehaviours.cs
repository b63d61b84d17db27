namespace Engine.Net;

/// <summary>An application's behaviours that belong to no networked object. They join whichever session runs.</summary>
internal sealed class LooseBehaviours
{
    private readonly List<SimulationBehaviour> _waiting = [];
    private readonly List<SimulationBehaviour> _joined = [];

    public void Offer(SimulationBehaviour behaviour) => _waiting.Add(behaviour);

    public void Withdraw(SimulationBehaviour behaviour)
    {
        _waiting.Remove(behaviour);
        if (_joined.Remove(behaviour))
        {
            Leave(behaviour);
        }
    }

    public void Join(NetworkRunner runner)
    {
        while (_waiting is [var behaviour, ..])
        {
            _waiting.RemoveAt(0);
            if (
                behaviour.Object is null
                && behaviour.SceneObject.GetInParents<NetworkObject>() is null or { IsAssembled: true }
            )
            {
                _joined.Add(behaviour);
                behaviour.Runner = runner;
                runner.Schedule.Add(behaviour);
                behaviour.Run(SimulationBehaviour.Step.Spawned);
            }
        }
    }

    public void LeaveAll()
    {
        while (_joined is [var behaviour, ..])
        {
            _joined.RemoveAt(0);
            _waiting.Add(behaviour);
            Leave(behaviour);
        }
    }

    private static void Leave(SimulationBehaviour behaviour)
    {
        behaviour.Runner.RemoveBehaviour(behaviour);
        behaviour.Run(SimulationBehaviour.Step.Despawned);
        behaviour.Runner = null!;
    }
}
