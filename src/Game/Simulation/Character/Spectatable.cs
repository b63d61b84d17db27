using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A character through whose eyes a player can watch.</summary>
public sealed class Spectatable : SimulationBehaviour, IProvideModelOutput<Spectatable.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterModelRoot? _characterModelRoot;

    [Inject]
    private SpectationManager _spectationManager = null!;

    public bool CanSpectate =>
        Object is { IsValid: true } && _characterStateMachine.CurrentState != CharacterState.Dead;

    /// <summary>Null until it has spawned.</summary>
    public CharacterModel? CharacterModel => _characterModelRoot?.CharacterModel;

    public Model GetModel() => _model;

    public RenderOutput GetRenderOutput() =>
        _model.CurrentlySpectated.Value
            ? new(ViewContext.FirstPersonView, CurrentlySpectated: true)
            : new(ViewContext.ThirdPersonView, CurrentlySpectated: false);

    /// <summary>For the <see cref="SpectationManager"/>.</summary>
    public void SetSpectating(bool spectating, SpectationType spectationType)
    {
        _model.CurrentlySpectated.Value = spectating;
        _model.SpectationType.Value = spectationType;
    }

    public void Spectate() => _spectationManager.Spectate(this, SpectationType.Default);

    protected override void Despawned()
    {
        if (Runner.IsRunning)
        {
            _spectationManager.Lose(this);
        }
    }

    public readonly record struct RenderOutput(ViewContext ViewContext, bool CurrentlySpectated);

    public sealed class Model
    {
        public ReactiveProperty<bool> CurrentlySpectated { get; } = new();
        public ReactiveProperty<SpectationType> SpectationType { get; } = new();
    }
}
