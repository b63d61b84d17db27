using Engine;
using RadazUvodarIderezi.Scripts.App;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The tips that all loading screens share.</summary>
public sealed partial class LoadingTipRoot(GlobalAssetReferences globalAssetReferences, LoadingFacade loadingFacade)
    : IDisposable
{
    public const string LoadingTipShownPreferenceKey = "LoadingTipShown";

    private readonly Model _model = new();

    /// <summary>True once there is a tip to show.</summary>
    public bool IsInitialized => _model.LoadingTips.Count > 0;

    public Model GetModel() => _model;

    public async Task Init(TaskProgress taskProgress)
    {
        using var handle = loadingFacade.GetLoadHandle(globalAssetReferences.LoadingTipsData);
        var asset = await taskProgress.AddDependency<LoadingTipDataAsset>("LOAD_TIPS", handle.LoadAssetAsync);
        var preferences = Application.Current.Preferences;
        var isFirstRun = !preferences.Has(LoadingTipShownPreferenceKey);
        preferences.SetInt(LoadingTipShownPreferenceKey, 1);
        _model.InitializeModel(isFirstRun, asset);
        taskProgress.ReportComplete();
    }

    public void Dispose() => _model.Dispose();
}
