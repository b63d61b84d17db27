/*
 * Fills the place of the dedicated server's launcher with one that throws the same
 * InvalidOperationException from each step.
 */
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>
/// What a launcher of this kind hands on; the MatchInput may be null.
/// </summary>
public readonly record struct DedicatedServerOutput(MatchInput? MatchInput);

/// <summary>Refuses to work: a client has no half that could wait for a match to host.</summary>
public sealed class DedicatedServerLauncher : Component, IGlobalStateLauncher<DedicatedServerOutput>
{
    public const string ThrowMessage =
        "Dedicated server must be compiled with ENABLE_PLAYFABSERVER_API && !DISABLE_PLAYFABCLIENT_API";

    /// <summary>
    /// Not an async method, so the exception comes out of the call itself and not out of an awaited
    /// task.
    /// </summary>
    public Task LoadAsync(TaskProgress taskProgress) => throw new InvalidOperationException(ThrowMessage);

    public Task<DedicatedServerOutput> AwaitCompletionAsync() => throw new InvalidOperationException(ThrowMessage);

    public Task DisposeAsync(TaskProgress taskProgress) => throw new InvalidOperationException(ThrowMessage);
}
