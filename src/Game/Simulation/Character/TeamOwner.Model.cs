using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class TeamOwner
{
    /// <summary>The side that its owner is on.</summary>
    public sealed class Model
    {
        public ReactiveProperty<int> TeamId { get; } = new();
        public ReactiveProperty<bool> IsOnLocalPlayerTeam { get; } = new();
    }
}
