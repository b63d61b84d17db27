using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>
/// Remembers a behaviour for as long as it stays spawned. A plain reference would go on to whoever gets its object out of
/// the pool next.
/// </summary>
public readonly struct Spawned<T>(T? behaviour)
    where T : SimulationBehaviour
{
    private readonly NetworkId _id = IdOf(behaviour);

    /// <summary>Null once it has gone.</summary>
    public T? Value => _id.IsValid && IdOf(behaviour) == _id ? behaviour : null;

    private static NetworkId IdOf(T? behaviour) => behaviour?.HasValidObject() == true ? behaviour.Object.Id : default;
}
