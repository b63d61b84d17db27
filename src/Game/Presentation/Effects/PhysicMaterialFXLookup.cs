/*
 * Loads the sound bank and impact effect of each authored surface, and hands out by material what
 * was loaded. PreLaunchInitAsync has to finish before the getters are used: it loads the default
 * surface, then the others together, and builds the dictionary from all of them. The getters for
 * sounds and pools go through GetRuntimeConfig, which holds the one rule for falling back to the
 * default. Load handles gather in _handles, and Dispose lets go of them together.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>How each surface sounds and looks when it is trodden on or shot at. A dedicated server loads none of it.</summary>
public sealed partial class PhysicMaterialFXLookup : DataAsset, IRequirePreLaunchInit, IDisposable
{
    /// <summary>
    /// LoadAsync asks every bank for its sounds by these names, so a bank has to use the same ones.
    /// </summary>
    public const string CrouchSoundName = "Crouch";
    public const string WalkSoundName = "Walk";
    public const string RunSoundName = "Run";
    public const string LandSoundName = "Land";
    public const string BulletImpactSoundName = "BulletImpact";

    /// <summary>As many of one surface as a burst shows at once.</summary>
    private const int WarmImpacts = 8;

    /// <summary>All that has been asked for, so that a launch which fails half way keeps nothing.</summary>
    private readonly CompositeDisposable _handles = [];

    [Serialized]
    internal Config[] _configs = [];

    /// <summary>The effects of every material that has none of its own.</summary>
    [Serialized]
    internal Config _defaultMaterialConfig = null!;

    [Serialized]
    internal PhysicsMaterial _fleshMaterial = null!;

    [Serialized]
    internal PhysicsMaterial _metalMaterial = null!;

    [Inject]
    private SoundManager _soundManager = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private LoadingFacade _loadingFacade = null!;

    [Inject]
    private Scope _scope = null!;

    /// <summary>
    /// Set only by PreLaunchInitAsync; in server mode it stays null and the dictionary empty, so
    /// the getters are for peers that present the match.
    /// </summary>
    private RuntimeConfig _defaultMaterialRuntimeConfig = null!;
    private Dictionary<PhysicsMaterial, RuntimeConfig> _runtimeConfigsLookup = [];

    public LocalisationKey Description => "LOAD_PHYSICS_MATERIALS";

    public PhysicsMaterial FleshMaterial => _fleshMaterial;
    public PhysicsMaterial MetalMaterial => _metalMaterial;
    public PhysicsMaterial DefaultMaterial => _defaultMaterialConfig.PhysicMaterialKey;

    public async Task PreLaunchInitAsync(TaskProgress taskProgress)
    {
        // Only a match known to be in server mode skips the loading; with no MatchInput in the
        // scope the assets are loaded.
        if (!_scope.TryResolve<MatchInput>(out var match) || match.GameMode != GameMode.Server)
        {
            // Awaited alone, so if the default fails to load, none of the others is begun.
            _defaultMaterialRuntimeConfig = await Step("LOAD_DEFAULT_MATERIAL_CONFIG", _defaultMaterialConfig);
            var special = await Task.WhenAll(_configs.Select(config => Step("LOAD_MATERIAL_CONFIG", config)));
            // The default is added under its own material, so that it is also found by key.
            // ToDictionary throws on a repeated key, so no material may stand twice in _configs,
            // nor the default's be listed there again.
            _runtimeConfigsLookup = special
                .Append(_defaultMaterialRuntimeConfig)
                .ToDictionary(loaded => loaded.PhysicMaterialKey);
        }

        // Outside the condition, so that a server's progress completes as well.
        taskProgress.ReportComplete();

        Task<RuntimeConfig> Step(LocalisationKey label, Config config) =>
            taskProgress.AddDependency<RuntimeConfig>(label, step => LoadAsync(config, step));
    }

    /// <summary>
    /// A null material is sorted out before the dictionary is asked, because TryGetValue throws on
    /// a null key.
    /// </summary>
    public RuntimeConfig GetRuntimeConfig(PhysicsMaterial? material) =>
        material is not null && _runtimeConfigsLookup.TryGetValue(material, out var config)
            ? config
            : _defaultMaterialRuntimeConfig;

    public SoundManager.SoundPlayer GetCrouchSoundPlayer(PhysicsMaterial? material) =>
        GetRuntimeConfig(material).CrouchSoundPlayer;

    public SoundManager.SoundPlayer GetWalkSoundPlayer(PhysicsMaterial? material) =>
        GetRuntimeConfig(material).WalkSoundPlayer;

    public SoundManager.SoundPlayer GetSprintSoundPlayer(PhysicsMaterial? material) =>
        GetRuntimeConfig(material).RunSoundPlayer;

    public SoundManager.SoundPlayer GetLandSoundPlayer(PhysicsMaterial? material) =>
        GetRuntimeConfig(material).LandSoundPlayer;

    public SoundManager.SoundPlayer GetBulletImpactSoundPlayer(PhysicsMaterial? material) =>
        GetRuntimeConfig(material).BulletImpactSoundPlayer;

    public AutoReleasingPool<PooledParticleSystem> GetBulletImpactPool(PhysicsMaterial? material) =>
        GetRuntimeConfig(material).BulletImpactPool;

    public void Dispose() => _handles.Dispose();

    private async Task<RuntimeConfig> LoadAsync(Config config, BaseTaskProgress step)
    {
        // A bank is optional, but the impact template is loaded for every surface, as its pool and
        // its hole are taken from it.
        var bank = config.SoundBank.IsSet
            ? await LoadAsync<SoundBankAsset>(step, "LOAD_SOUNDS", config.SoundBank)
            : null;
        var impact = await LoadAsync<PooledParticleSystem>(
            step,
            "LOAD_PARTICLES",
            config.BulletImpactParticleSystemTemplate
        );
        var pool = _objectPoolRoot.GetAutoReleasingPool(impact, inject: false);
        // Done while loading, so that the first burst on this surface finds its effects ready.
        PreWarmTemplatePools.PrewarmPool(_objectPoolRoot.GetPool(impact, inject: false), WarmImpacts);
        step.ReportComplete();
        return new(
            config.PhysicMaterialKey,
            pool,
            impact.Hole,
            PlayerOf(CrouchSoundName),
            PlayerOf(WalkSoundName),
            PlayerOf(RunSoundName),
            PlayerOf(LandSoundName),
            PlayerOf(BulletImpactSoundName)
        );

        // Without a bank each sound becomes the Null player, so callers can play whatever they get
        // without a check.
        SoundManager.SoundPlayer PlayerOf(string sound) =>
            bank is null ? SoundManager.SoundPlayer.Null : _soundManager.GetSoundPlayer(bank, sound);
    }

    private Task<T> LoadAsync<T>(BaseTaskProgress step, LocalisationKey label, AssetReference reference)
        where T : class
    {
        var handle = _loadingFacade.GetLoadHandle(reference);
        // Added before the load starts, so a handle whose load fails is still disposed. A
        // CompositeDisposable that is already disposed will dispose what is added to it at once,
        // so a late handle is not kept either.
        _handles.Add(handle);
        return step.Wrap(label, handle.LoadAssetAsync<T>());
    }
}
