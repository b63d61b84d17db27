using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class TeamOwner : IProvideModelOutput<TeamOwner.Model>
{
    private readonly Model _model = new();
    private RenderOutput _renderOutput;

    public Model GetModel() => _model;

    public RenderOutput GetRenderOutput() => _renderOutput;

    public readonly record struct RenderOutput(
        int TeamId,
        bool IsValid,
        bool IsOnLocalPlayerTeam,
        bool IsOnSpectatedPlayerTeam
    );

    /// <summary>The side that its owner is on.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> TeamId { get; } = new();
        public ReactiveProperty<bool> IsValid { get; } = new();
        public ReactiveProperty<bool> IsOnLocalPlayerTeam { get; } = new();
        public ReactiveProperty<bool> IsOnSpectatedPlayerTeam { get; } = new();
    }
}
