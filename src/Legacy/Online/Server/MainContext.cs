/*
 * Brings up the dedicated server when its view awakes. MainContextView builds a MainContext and
 * calls Start, which has the packages found under the view map their bindings, then post-bind, and
 * then launches. Launch dispatches the start-up signal; a dispatch of
 * PlayFabServerStartupCompleteSignal leads on to the networking set-up and the start of the game
 * server. Packages, commands and context meet through the shared objects in InjectionBinder.
 */
using Engine.Scenes;
using Legacy.Online.Signals;

namespace Legacy.Online.Server;

/// <summary>Starts the dedicated server's context with its scene, and keeps it over all later ones.</summary>
public sealed class MainContextView : Component
{
    public List<IocPackage> Packages { get; set; } = [];

    protected override void Awake()
    {
        new MainContext(this, true).Start();
        SceneObject.KeepAcrossScenes();
    }
}

/// <summary>The dedicated server: what its packages bind, and the start-up.</summary>
public sealed class MainContext : Context
{
    private PlayFabServerStartupCompleteSignal _loadPlayFabDataCompleteSignal = null!;
    private LogSignal _logger = null!;

    public MainContext(MainContextView inView, bool inAutoMapping)
        : base(inView, inAutoMapping)
    {
        // The base constructor has already run addCoreComponents by now, so that method can't use
        // MainCtx. The packages must be collected before Start walks through them.
        MainCtx = inView;
        inView.Packages = inView.SceneObject.GetAllInChildren<IocPackage>();
    }

    public MainContextView MainCtx { get; }

    public override void Launch()
    {
        _logger = InjectionBinder.GetInstance<LogSignal>();
        _logger.Dispatch(LoggerTypes.Info, "Launch from MainGameServer Context.");
        MainCtx.Packages.ForEach(package => package.Launch(InjectionBinder));
        _loadPlayFabDataCompleteSignal = InjectionBinder.GetInstance<PlayFabServerStartupCompleteSignal>();
        // Listens before the start-up signal goes out, as signals call their listeners at once and
        // keep nothing for latecomers.
        _loadPlayFabDataCompleteSignal.AddListener(OnPlayFabServerStartup);
        InjectionBinder.GetInstance<PlayFabServerStartupSignal>().Dispatch();
    }

    public void OnPlayFabServerStartup(ServerSettingsData inSettings)
    {
        InjectionBinder.GetInstance<SetupLegacyNetNetworkingSignal>().Dispatch();
        InjectionBinder.GetInstance<StartGameServerSignal>().Dispatch();
    }

    protected override void addCoreComponents()
    {
        // Must come first, as the base makes the InjectionBinder that CommandBinder is built on.
        base.addCoreComponents();
        CommandBinder = new(InjectionBinder);
        InjectionBinder.Bind(CommandBinder);
        InjectionBinder.Bind(InjectionBinder);
    }

    protected override void mapBindings()
    {
        // Runs no command, but creates the shared signal: injecting a type that nobody has bound
        // throws.
        CommandBinder.Bind<StartGameServerSignal>();
        MainCtx.Packages.ForEach(package => package.MapBindings(CommandBinder, InjectionBinder, MediationBinder));
    }

    protected override void postBindings() =>
        MainCtx.Packages.ForEach(package => package.PostBindings(CommandBinder, InjectionBinder, MediationBinder));
}
