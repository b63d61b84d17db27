/*
 * Reading resolves the id through the runner, and gives null without a runner, for an object not
 * found, or for a behaviour that is not a T.
 */
namespace Engine.Net;

/// <summary>A behaviour by its object's id and its index there.</summary>
public sealed class BehaviourCodec<T> : WordCodec<T?>
    where T : SimulationBehaviour
{
    public override int Size => 2;

    public override T? Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        runner?.FindObject(new NetworkId((uint)words[0]))?.BehaviourAt(words[1]) as T;

    /// <summary>
    /// Null, or a behaviour without a valid object, becomes two zeros.
    /// </summary>
    public override void Write(Span<int> words, T? value) =>
        (words[0], words[1]) = value?.Object is { IsValid: true } owner
            ? ((int)owner.Id.Raw, value.IndexInObject)
            : (0, 0);
}
