/*
 * Puts together the container of the global scope in two phases. Install runs first and calls one
 * Register step after another, each of which only adds registrations to the builder. OnBuild runs
 * on the finished container and calls the Start steps, which resolve the services that must work
 * without being asked for. The steps are partial methods, declared below and given a body next to
 * the fields that they use.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The services of the global scope. Each step has a file of its own, with the assets that it needs.</summary>
public sealed partial class GlobalInstaller : ScopeInstaller
{
    /// <summary>
    /// The builder is shared by all steps, and scopeTransform is passed through for those that
    /// place objects in the scene. Nothing may be resolved here, since the container does not exist
    /// yet.
    /// </summary>
    public override void Install(ScopeBuilder builder, Transform scopeTransform)
    {
        RegisterLaunch(builder, scopeTransform);
        RegisterFeatures(builder, scopeTransform);
        RegisterPresentation(builder, scopeTransform);
        RegisterPopups(builder, scopeTransform);
        // Registered in the list itself, since one line without an asset needs no step of its own.
        builder.Register<DeterministicRandomCache>().AsSelfAndInterfaces();
        RegisterProfanityFilter(builder, scopeTransform);
        RegisterNotifications(builder, scopeTransform);
        RegisterAppReview(builder, scopeTransform);
        RegisterSupport(builder, scopeTransform);
        RegisterPlayFab(builder, scopeTransform);
        RegisterSaveData(builder, scopeTransform);
        // Title data and catalogues keep an order within their own steps, so lines must not be
        // moved about there.
        RegisterTitleData(builder, scopeTransform);
        RegisterCatalogues(builder, scopeTransform);
        RegisterServerTime(builder, scopeTransform);
        RegisterProfile(builder, scopeTransform);
        RegisterInventory(builder, scopeTransform);
        RegisterStore(builder, scopeTransform);
        RegisterParty(builder, scopeTransform);
        RegisterMatchmaking(builder, scopeTransform);
        RegisterPresence(builder, scopeTransform);
        RegisterNews(builder, scopeTransform);
        RegisterAuthentication(builder, scopeTransform);
        // The arguments are read now, while registering, and everyone who resolves them later gets
        // this same instance.
        builder.RegisterInstance(CommandLineArgs.FromEnvironment());
        RegisterAssets(builder, scopeTransform);
        RegisterClientLoop(builder, scopeTransform);
        RegisterTutorial(builder, scopeTransform);
        RegisterSettings(builder, scopeTransform);
        RegisterLoadouts(builder, scopeTransform);
        // BootstrapScope registers this type as well; with one for each scope, objects pooled here
        // have a root that belongs to this scope.
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        RegisterProgression(builder, scopeTransform);
        RegisterChat(builder, scopeTransform);
        // This step also adds a build callback, so a connection test that was asked for begins
        // without a line in OnBuild.
        RegisterNetwork(builder, scopeTransform);
        RegisterAnalytics(builder, scopeTransform);
        RegisterMenuAnalytics(builder, scopeTransform);
        RegisterItemStats(builder, scopeTransform);
        // Registered only; no Start step resolves it here.
        builder.Register<TaskDiagnosticHeartbeat>();
        RegisterAi(builder, scopeTransform);
        RegisterOAuth(builder, scopeTransform);
    }

    /// <summary>
    /// Each Start step resolves its service so that it exists from now on. A service that works in
    /// the background but is left out here is not created until somebody else asks for it.
    /// </summary>
    public override void OnBuild(Scope resolver, Transform scopeTransform)
    {
        StartProfanityFilter(resolver);
        // Before the music, so that VolumeSetter already exists when the first clip begins.
        StartVolume(resolver);
        StartMusic(resolver);
        // Does more than resolve: it also tells LoadingFacade where to look up whether downloads
        // over cellular are allowed.
        StartPushingSettings(resolver);
        // The type is registered by RegisterSaveData; without that registration this step could
        // not resolve it.
        StartPushingViewedItems(resolver);
        StartLanguage(resolver);
        StartPresence(resolver);
        StartMenuAnalytics(resolver);
        StartStore(resolver);
    }

    /// <summary>
    /// A partial void method without a body is dropped together with its calls. Deleting the body
    /// of a step therefore still compiles, and its services are first missed when something
    /// resolves them.
    /// </summary>
    partial void RegisterLaunch(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterFeatures(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterPresentation(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterPopups(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterProfanityFilter(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterNotifications(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAppReview(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterSupport(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterPlayFab(ScopeBuilder builder, Transform scopeTransform);

    /// <summary>
    /// A step may also register build callbacks, as this one does for DamagedSavesNotice.
    /// </summary>
    partial void RegisterSaveData(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterTitleData(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterCatalogues(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterServerTime(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterProfile(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterInventory(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterStore(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterParty(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterMatchmaking(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterPresence(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterNews(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAuthentication(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAssets(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterClientLoop(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterTutorial(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterSettings(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterLoadouts(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterProgression(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterChat(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterNetwork(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAnalytics(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterMenuAnalytics(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterItemStats(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterAi(ScopeBuilder builder, Transform scopeTransform);

    partial void RegisterOAuth(ScopeBuilder builder, Transform scopeTransform);

    /// <summary>
    /// The Start steps take the finished scope instead of a builder, so they can resolve but no
    /// longer register.
    /// </summary>
    partial void StartProfanityFilter(Scope resolver);

    partial void StartVolume(Scope resolver);

    partial void StartMusic(Scope resolver);

    partial void StartPushingSettings(Scope resolver);

    partial void StartPushingViewedItems(Scope resolver);

    partial void StartLanguage(Scope resolver);

    partial void StartPresence(Scope resolver);

    partial void StartMenuAnalytics(Scope resolver);

    partial void StartStore(Scope resolver);
}
