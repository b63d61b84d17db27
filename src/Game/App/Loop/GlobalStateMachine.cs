using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Moves the game from state to state: one scope at a time below the global one, each with its launcher.</summary>
public sealed partial class GlobalStateMachine
{
    [Inject]
    private readonly GlobalAssetReferences _globalAssetReferences = null!;

    [Inject]
    private readonly LoadingPresenterManager _loadingPresenterManager = null!;

    [Inject]
    private readonly ForceQuit _forceQuit = null!;

    public async Task BootDedicatedServerAsync()
    {
        var (scope, launcher) = await _loadingRoot.DisplayTaskProgress<(LifetimeScope, DedicatedServerLauncher)>(
            "BootDedicatedServer",
            LoadingType.Global,
            root =>
                root.AddDependency<(LifetimeScope, DedicatedServerLauncher)>(
                    "LOAD_SERVER",
                    step =>
                        LoadState<DedicatedServerLauncher, DedicatedServerOutput>(
                            _globalAssetReferences.DedicatedServerScope,
                            _ => { },
                            step
                        )
                )
        );
        if (await launcher.AwaitCompletionAsync() is { MatchInput: { } matchInput })
        {
            var (_, match) = await ContinueWithMatchState<DedicatedServerLauncher, DedicatedServerOutput>(
                scope,
                matchInput
            );
            await match.AwaitCompletionAsync();
        }

        _forceQuit.Quit(ExitCode.Success);
    }
}
