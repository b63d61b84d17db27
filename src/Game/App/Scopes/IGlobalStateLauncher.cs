using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Runs one state of the client, such as the menus or a match. It is resolved from the state's scope.</summary>
public interface IGlobalStateLauncher<TStateOutput>
{
    /// <summary>Prepares the state, once its scope is built.</summary>
    Task LoadAsync(TaskProgress taskProgress);

    /// <summary>Runs the state. The task ends, with the state's output, when the state is over.</summary>
    Task<TStateOutput> AwaitCompletionAsync();

    /// <summary>Releases what the state holds, before its scope is disposed; also after a load that failed.</summary>
    Task DisposeAsync(TaskProgress taskProgress);
}
