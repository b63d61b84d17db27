/*
 * Boots in a fixed order: device settings and built-in texts first, then, behind the loading
 * display, the runtime configuration, the loading tips and the global scope. Load runs these one
 * after another and hands back the GlobalLauncher that the new scope yields, which Boot then runs.
 * The handle of the scope's template is kept in a field until Dispose.
 */
using Engine;
using Engine.Async;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayerSettings;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Takes the game from the splash screen to its global scope.</summary>
public sealed class BootstrapLauncher(
    LoadingRoot loadingRoot,
    GlobalAssetReferences globalAssetReferences,
    LifetimeScope lifetimeScope,
    LocalisationFacade localisation,
    LoadingTipRoot loadingTipRoot,
    RuntimeConfigManager runtimeConfigManager,
    LoadingFacade loadingFacade,
    SimpleAnalyticsFacade simpleAnalyticsFacade
) : IDisposable
{
    private const int FrameRate = 60;

    private LoadingFacade.Handle? _globalScopeTemplate;

    /// <summary>Boots the game and runs the client's loop; ends when that does.</summary>
    public async Task Boot()
    {
        var device = Application.Current.Device;
        (device.TargetFrameRate, device.RunsInBackground, device.KeepsScreenAwake) = (FrameRate, true, true);
        localisation.LoadBuiltInLocalisation(
            globalAssetReferences.BuiltInLocalisationKeys,
            globalAssetReferences.BuiltInLocalisationValues
        );
        // The first pattern always matches and only names the value; the second does the test.
        // With the built-in language nothing more is loaded, as its texts are in place already.
        if (LanguageChoice.CodeAtStart is var language and not LocalisationFacade.BuiltInLanguage)
        {
            // Not waited for: its package may have to come from an address that is not known yet.
            localisation.LoadLanguage(language).Forget();
        }

        // Load is passed as a method, and its steps report to the display through the progress
        // they are given. The breadcrumb below is written only once all of them have succeeded.
        var launcher = await loadingRoot.DisplayTaskProgress<GlobalLauncher>("Boot", LoadingType.Global, Load);
        simpleAnalyticsFacade.WriteBreadcrumbEvent("LOAD_GLOBAL");
        await launcher.Boot();
    }

    /// <summary>
    /// Does nothing if the boot never got as far as the global scope.
    /// </summary>
    public void Dispose() => _globalScopeTemplate?.Dispose();

    private async Task<GlobalLauncher> Load(OutputTaskProgress<GlobalLauncher> progress)
    {
        await progress.Wrap("INIT_RUNTIME_CONFIG", runtimeConfigManager.InitializeAsync());
        simpleAnalyticsFacade.WriteBreadcrumbEvent("INIT_RUNTIME_CONFIG");
        await progress.AddDependency("LOAD_TIPS", loadingTipRoot.Init);
        return await progress.AddDependency<GlobalLauncher>("LOAD_GLOBAL", LoadGlobalScope);
    }

    private async Task<GlobalLauncher> LoadGlobalScope(OutputTaskProgress<GlobalLauncher> progress)
    {
        // Stored before the wait, so that Dispose also releases the handle when loading the
        // template fails.
        _globalScopeTemplate = loadingFacade.GetLoadHandle(globalAssetReferences.GlobalScope);
        var template = await progress.AddDependency<GlobalScope>(
            "LOAD_GLOBAL_PREFAB",
            _globalScopeTemplate.LoadAssetAsync
        );
        // This Boot is the scope's and only yields the launcher. The game's loop starts later, in
        // this class's own Boot, when the loading is over.
        var launcher = lifetimeScope.CreateChild(template).Boot();
        progress.ReportComplete();
        return launcher;
    }
}
