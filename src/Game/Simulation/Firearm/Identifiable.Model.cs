using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

public sealed partial class Identifiable
{
    /// <summary>Whether the other side has marked the character.</summary>
    public sealed class Model
    {
        public ReactiveProperty<bool> Identified { get; } = new();
    }
}
