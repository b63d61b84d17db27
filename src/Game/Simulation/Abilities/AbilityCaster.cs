using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>
/// Casts one ability of a character. The ability is an object of its own, spawned from the configuration's template; this
/// leads the character through the states of a cast and tells the ability's components of them. All on the authority.
/// </summary>
public abstract partial class AbilityCaster
    : NetworkBehaviour,
        IAbilityCasting,
        IOverrideStateTransition,
        IFollowLoadout
{
    private readonly Model _model = new();

    [AutoGet]
    internal CharacterInput _characterInput = null!;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterMovement _characterMovement = null!;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [AutoGet]
    internal AimSensor _aimSensor = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal DamageDealerProxy _damageDealerProxy = null!;

    [AutoGet]
    internal BuffReceiver _buffReceiver = null!;

    [AutoGet]
    internal Loadout _loadout = null!;

    [AutoGet]
    internal FirearmSimulator _firearmSimulator = null!;

    [AutoGet]
    internal VoicePlayer? _voicePlayer;

    [AutoGet]
    internal IAbilityCastInvoker? _abilityCastEventInvoker;

    [AutoGet]
    internal ICharacterEventPublisher? _characterEventPublisher;

    [AutoGet]
    internal IAnalyticsPayloadSource? _analyticsPayloadSource;

    [Inject(Optional = true)]
    private AnalyticsFacade? _analyticsFacade;

    private List<IAbility> _abilities = [];
    private AbilityConfig? _evaluatedConfig;
    private int _evaluatedLevel = -1;
    private bool _isBrokenOff;
    private DeployAbility? _deployAbility;
    private bool _isHandheld;

    protected AbilityCaster() => Level = -1;

    /// <summary>Below 0 there is no ability.</summary>
    [Networked]
    public partial int Level { get; set; }

    [Networked(nameof(CollectAbilities))]
    public partial NetworkId AbilityObject { get; private set; }

    /// <summary>The character puts his firearm away, or has done so, for this ability.</summary>
    [Networked]
    public partial bool HasBegunCast { get; private set; }

    public abstract bool IsClassAbility { get; }

    public AbilityConfig? AbilityConfig
    {
        get;
        set
        {
            field = value;
            _model.Icon.Value = value?.ButtonIcon;
        }
    }

    public float ChargeDuration => AbilityConfig?.ChargeDuration ?? 0;
    public float ActiveDuration => AbilityConfig?.ActiveDuration ?? 0;
    public float ResetDuration => AbilityConfig?.ResetDuration ?? 0;
    public bool IsDeployable => AbilityConfig is { IsDeployable: true };

    /// <summary>From 0 to 1 while the thing leaves the hand, else 0.</summary>
    public float CastProgress => State == CastingAbility ? _characterStateMachine.StateNormalizedTime : 0;

    /// <summary>From the moment at which the firearm is down until it is drawn again.</summary>
    public bool IsInHand =>
        this.HasValidObject()
        && HasBegunCast
        && State is ChargingAbility or ChargedAbility or CastingAbility or ResettingAbility;

    public CharacterStance CharacterStance => _characterStance;
    public CharacterStateMachine CharacterStateMachine => _characterStateMachine;
    public CharacterMovement CharacterMovement => _characterMovement;
    public DamageDealerProxy DamageDealerProxy => _damageDealerProxy;
    public Loadout Loadout => _loadout;
    public FirearmSimulator FirearmSimulator => _firearmSimulator;
    public AimSensor AimSensor => _aimSensor;
    public TeamOwner TeamOwner => _teamOwner;
    public BuffReceiver BuffReceiver => _buffReceiver;

    protected Model BaseModel => _model;

    /// <summary>Whether something would come of it.</summary>
    protected bool CanBeCast => _abilities.TrueForAll(static ability => ability.CanBeCast);

    /// <summary>The components of the ability's object.</summary>
    protected IReadOnlyList<IAbility> Abilities => _abilities;

    private CharacterState State => _characterStateMachine.CurrentState;

    public virtual void OnCharacterResolved(CharacterAssets character) { }

    public virtual void OnThrowableResolved(AbilityConfig throwable, int level) { }

    public abstract bool IsAbilityDisabled();

    public bool TryGetOverrideStateTransition(out CharacterState state)
    {
        state = None;
        if (!HasStateAuthority || _abilities.Count == 0 || !_characterInput.TryGetInput(out var input))
        {
            return false;
        }

        if (_isBrokenOff)
        {
            state = PutAway();
            return state != None;
        }

        var (desires, hasEnded) = (DesiresCast(input), _characterStateMachine.StateHasEnded);
        state = State switch
        {
            Ready => Begin(desires),
            UnequippingFirearm
            or ChargingAbility
            or ChargedAbility
            or CastingAbility
            or ResettingAbility when !HasBegunCast => None,
            UnequippingFirearm => hasEnded ? Go(AbilityState.Ready, AbilityState.Charging, ChargingAbility) : None,
            ChargingAbility => hasEnded ? Go(AbilityState.Charging, AbilityState.Charged, ChargedAbility) : None,
            ChargedAbility => desires ? None : Release(),
            CastingAbility => hasEnded ? FinishCasting() : None,
            ResettingAbility => hasEnded ? Go(AbilityState.Resetting, AbilityState.Ready, EquippingFirearm) : None,

            // Whoever sprints away or swaps firearms has thought better of it.
            _ => Forget(),
        };
        return state != None;
    }

    /// <summary>Puts away what has not left the hand yet. Whoever only stops wanting to cast lets go of it.</summary>
    public void BreakOff() => _isBrokenOff = HasBegunCast;

    /// <summary>The character has gone down, or does something else now.</summary>
    public void ResetAbility()
    {
        if (HasStateAuthority && HasBegunCast)
        {
            _abilities.ForEach(static ability => ability.EnterState(AbilityState.Resetting));
            SwitchState(AbilityState.Resetting, AbilityState.Ready);
            HasBegunCast = false;
        }
    }

    /// <summary>Has every component that depends on the level of an ability told of it.</summary>
    internal static void ApplyLevel(SceneObject instance, int level)
    {
        foreach (var component in instance.GetAll<IApplyLevelModifiers>())
        {
            component.ApplyLevelModifiers(level);
        }
    }

    protected abstract bool DesiresCast(in NetworkCharacterInput input);

    /// <summary>The ability has been used.</summary>
    protected abstract void OnCastCallBack();

    /// <summary>On every peer: the moment to work out the numbers.</summary>
    protected abstract void OnLevelChangedCallBack(AbilityConfig config, int level);

    protected override void Spawned() =>
        (_evaluatedConfig, _evaluatedLevel, _abilities, _isBrokenOff) = (null, -1, [], false);

    protected override void Despawned()
    {
        if (Runner.IsServer)
        {
            Runner.Despawn(Runner.FindObject(AbilityObject));
        }

        AbilityConfig = null;
    }

    protected override void Tick()
    {
        if ((AbilityConfig == _evaluatedConfig && Level == _evaluatedLevel) || !TryGetTemplate(out var template))
        {
            return;
        }

        (_evaluatedConfig, _evaluatedLevel) = (AbilityConfig, Level);
        if (HasStateAuthority)
        {
            SpawnAbility(template);
        }

        if (AbilityConfig is not null && Level >= 0)
        {
            OnLevelChangedCallBack(AbilityConfig, Level);
        }
    }

    /// <summary>False while the session still loads it; true without one if there is none.</summary>
    private bool TryGetTemplate(out NetworkObject? template)
    {
        template = null;
        return AbilityConfig?.AbilityTemplate is not { IsSet: true } reference
            || Runner.Templates.TryGetTemplate(NetworkTemplateId.Of(Guid.Parse(reference.AssetGuid)), out template);
    }

    private void SpawnAbility(NetworkObject? template)
    {
        Runner.Despawn(Runner.FindObject(AbilityObject));
        AbilityObject = default;
        if (Level >= 0 && template is not null)
        {
            AbilityObject = Runner
                .Spawn(
                    template,
                    inputAuthority: Object.InputAuthority,
                    beforeSpawned: ability => ApplyLevel(ability.SceneObject, Level)
                )!
                .Id;
        }

        CollectAbilities();
    }

    private void CollectAbilities()
    {
        var ability = Runner.FindObject(AbilityObject)?.SceneObject;
        _abilities = ability?.GetAll<IAbility>() ?? [];
        _abilities.ForEach(component => component.AbilityCaster = this);
        (_deployAbility, _isHandheld) = (ability?.Get<DeployAbility>(), ability?.Get<HandheldAbility>() is not null);
    }

    private CharacterState Begin(bool desires)
    {
        if (!desires || IsAbilityDisabled())
        {
            return Forget();
        }

        if (_isHandheld)
        {
            HasBegunCast = true;
            return UnequippingFirearm;
        }

        // Nothing is taken in hand, so he goes on with whatever he does.
        TellOfCast();
        SwitchState(AbilityState.Casting, AbilityState.Resetting);
        return None;
    }

    private CharacterState Release()
    {
        _deployAbility?.SetDeployableDetails();
        return Go(AbilityState.Charged, AbilityState.Casting, CastingAbility);
    }

    private CharacterState PutAway()
    {
        _isBrokenOff = false;
        return State switch
        {
            UnequippingFirearm => EquippingFirearm,
            ChargingAbility => Go(AbilityState.Charging, AbilityState.Resetting, ResettingAbility),
            ChargedAbility => Go(AbilityState.Charged, AbilityState.Resetting, ResettingAbility),
            _ => None,
        };
    }

    private CharacterState FinishCasting()
    {
        TellOfCast();
        return Go(AbilityState.Casting, AbilityState.Resetting, ResettingAbility);
    }

    private CharacterState Forget()
    {
        ResetAbility();
        return None;
    }

    private CharacterState Go(AbilityState from, AbilityState to, CharacterState state)
    {
        SwitchState(from, to);
        return state;
    }

    private void SwitchState(AbilityState from, AbilityState to)
    {
        _abilities.ForEach(ability => ability.ExitState(from));
        if (to == AbilityState.Casting)
        {
            _analyticsFacade?.WriteTitleEventAsync(
                "UsedAbility",
                "Ability",
                AbilityConfig!.Name,
                "Caster",
                _analyticsPayloadSource?.GetPayload()
            );
        }

        _abilities.ForEach(ability => ability.EnterState(to));
    }

    private void TellOfCast()
    {
        _abilityCastEventInvoker?.InvokeCast();
        OnCastCallBack();
        _voicePlayer?.PlaySound(AbilityConfig!.VoiceLine, playByChance: false, time: 0);
    }

    /// <summary>For the HUD.</summary>
    public sealed class Model
    {
        public ReactiveProperty<Sprite?> Icon { get; } = new();
    }
}
