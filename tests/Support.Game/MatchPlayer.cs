using System.Net;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace Support;

/// <summary>One game of a <see cref="TestMatch"/>, and the person in front of it.</summary>
public sealed partial class MatchPlayer : INetwork
{
    private readonly TestMatch _match;
    private readonly TaskCompletionSource<MatchInput> _launch = new();
    private Scope? _scope;
    private bool _isUnplugged;
    private int _owedFrames;
    private float _owedTime;

    /// <param name="isRestart">He has been here before, and may be asked on his way to the menus.</param>
    internal MatchPlayer(TestMatch match, TestGame game, MemoryLine line, bool startsInMenus, bool isRestart = false)
    {
        (_match, Game, Line) = (match, game, line);
        Application.Facility<SessionNetwork>().Network = this;
        if (startsInMenus || isRestart)
        {
            _launch.SetCanceled();
            Global = game.Global;
            if (!isRestart)
            {
                game.AwaitState<MainMenusLauncher>();
            }
        }
        else
        {
            Application.Facility<FirstMatch>().Choose = global =>
            {
                Global = global;
                return _launch.Task;
            };
            game.Until(() => Global is not null);
        }

        Login = game.Await(Global!.Resolve<AuthFacade>().EnsureAuthenticated());
    }

    public TestMatch Match => _match;

    public TestGame Game { get; }

    public Application Application => Game.Application;

    /// <summary>To the host; a test may change its conditions, listen on it, or cut it.</summary>
    public MemoryLine Line { get; }

    /// <summary>Where it listens, or last did.</summary>
    public IPEndPoint? Address { get; private set; }

    /// <summary>How many of the match's frames one of his own lasts: 20 for three a second.</summary>
    public int FrameLength { get; set; } = 1;

    public AuthenticationOutput Login { get; }

    public Scope Global { get; private set; }

    /// <summary>What it will launch with, or has.</summary>
    public MatchInput Input { get; set; } = null!;

    /// <summary>The match's, from the beginning of the launch on.</summary>
    public Scope Scope =>
        _scope is { Ending.IsCancellationRequested: false }
            ? _scope
            : _scope =
                Application.Scenes.FindFirst<MatchScope>()?.Container
                ?? throw new InvalidOperationException("This game is in no match.");

    /// <summary>Of a match that he has not launched yet.</summary>
    public void ChangeConfig(string id, Func<MatchConfig, MatchConfig> change)
    {
        var reference = Global.Resolve<AssetLookup>().GetAssetReference<MatchConfigAsset>(id);
        var asset = Application.Content.Load<MatchConfigAsset>(reference).Value;
        asset.MatchConfig = change(asset.MatchConfig);
    }

    /// <summary>Has the house of a match that he has not launched yet draw by this seed.</summary>
    public void ChooseNight(int seed) =>
        Input = new(
            Input.GameMode,
            Input.LocalPlayerEntityKey,
            Input.RoomName,
            Input.PlayFabRegion,
            Input.GetMatchResult,
            Input.IsPeerToPeer,
            Input.MatchmakingQueueEntry,
            Input.DifficultyOverride,
            seed
        );

    /// <summary>What he will wear and carry in a match that he has not launched yet.</summary>
    public void ChoosePreset(int preset)
    {
        using var visit = Application.Enter();
        var (presets, saves) = (
            Global.Resolve<GlobalModel>().LoadoutPresetsModel,
            Global.Resolve<PlayFabEntityObjectsFacade>()
        );
        presets.EquippedLoadoutModelIndex.Value = preset;
        saves.PushGlobalEntityObjectModels(presets);
        _match.Until(() => saves.IsIdle);
    }

    public NetworkRunner Runner => Scope.Resolve<NetworkRunner>();

    public MatchMode Mode =>
        Located<MatchMode>() ?? throw new InvalidOperationException("This game has no match mode yet.");

    /// <summary>His hero as his own game has it; <see cref="Sees"/> gives another game's.</summary>
    public SceneObject Hero =>
        Located<LocalPlayerComponents>()?.SceneObject
        ?? throw new InvalidOperationException("This player has no hero yet.");

    public Vector3 Position => Hero.Transform.Position;

    public CharacterState State => Hero.Require<CharacterStateMachine>().CurrentState;

    public bool IsLaunched => HasState<IGlobalStateLauncher<MatchOutput>>();

    /// <summary>The match is in progress, he has been put into it, and nothing covers it.</summary>
    public bool IsPlaying =>
        IsLaunched
        && Mode.MatchStatePermitsMovement
        && Located<LocalPlayerComponents>()?.SceneObject.Require<Loadout>().GetRenderOutput().EquippedFirearmIndex
            is not null
        && !Global.Resolve<LoadingPresenterManager>().IsSplashShown;

    /// <summary>As <see cref="IsPlaying"/>, though he may be down, and something may cover it.</summary>
    public bool IsAtPlay =>
        IsRunning
        && IsLaunched
        && Located<MatchMode>() is { MatchStatePermitsMovement: true }
        && Located<LocalPlayerComponents>()?.SceneObject.Get<Loadout>() is { Object.IsValid: true };

    public bool IsInMenus => HasState<MainMenusLauncher>() && !Global.Resolve<LoadingPresenterManager>().IsSplashShown;

    /// <summary>Until he quits, or somebody pulls the plug.</summary>
    public bool IsRunning => !_isUnplugged && Application.ExitCode is null;

    internal bool IsLoading => IsRunning && Application.Content.PendingLoads > 0;

    internal bool IsWaiting => IsRunning && (Game.IsWaiting || Application.MainThread.PostedCount > 0);

    internal bool HasFailedToLaunch =>
        !IsLaunched
        && Game.Frames.Log.Any(line => line.IsFailure && line.Message.Contains("Disposing after load state"));

    /// <summary>Sets out with <see cref="Input"/>, from the sign-in or from the menus; the rest happens as the match is stepped.</summary>
    public void BeginLaunch()
    {
        using var visit = Application.Enter();
        if (
            !_launch.TrySetResult(Input)
            && Global.Resolve<LazyResolver>().TryResolve<MainMenusLauncher, MainMenusLauncher>(out var menus)
        )
        {
            _scope = null;
            menus.LaunchMatch(Input);
        }
    }

    internal void Step(float seconds)
    {
        _owedTime += seconds;
        if (++_owedFrames >= FrameLength)
        {
            Application.Step(_owedTime);
            (_owedFrames, _owedTime) = (0, 0);
        }
    }

    /// <summary>Does something with this game as the current application.</summary>
    public T Do<T>(Func<T> act)
    {
        using var visit = Application.Enter();
        return act();
    }

    public List<T> All<T>()
        where T : class => Runner.GetAllBehaviours(new List<T>());

    /// <summary>This game's copy of another game's behaviour.</summary>
    public T Twin<T>(T other)
        where T : SimulationBehaviour =>
        Runner.FindBehaviour<T>(other.Object.Id)
        ?? throw new InvalidOperationException($"This game has no {typeof(T).Name} of {other.Object.Id}.");

    /// <summary>This game's copy of a player's hero.</summary>
    public SceneObject Sees(MatchPlayer other) => Twin(other.Hero.Require<TeamOwner>()).SceneObject;

    /// <summary>His game stops dead, without a word to anybody.</summary>
    public void PullThePlug()
    {
        foreach (
            var cutOff in _match.Players.Where(each =>
                each.IsRunning && each != _match.Host && (each == this || this == _match.Host)
            )
        )
        {
            cutOff.Line.Cut();
        }

        _isUnplugged = true;
    }

    ITransport INetwork.Listen(int port, string password)
    {
        var transport = Line.Listen(port, password);
        Address = transport.LocalAddress;
        return transport;
    }

    // The services give the address at which they saw the host, which is loopback; only the port tells who is meant.
    ITransport INetwork.Connect(IPEndPoint host, string password) =>
        Line.Connect(
            _match.Players.Select(player => player.Address).FirstOrDefault(address => address?.Port == host.Port)
                ?? host,
            password
        );

    private bool HasState<TLauncher>() =>
        !Global.Ending.IsCancellationRequested && Global.Resolve<LazyResolver>().TryResolve<TLauncher, Scope>(out _);

    private T? Located<T>()
        where T : class => Scope.Resolve<Locator<T>>().TryGetInstance(out var found) ? found : null;
}
