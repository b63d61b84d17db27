using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class CharacterStance
{
    /// <summary>How the character holds his firearm.</summary>
    public sealed class Model
    {
        public ReactiveProperty<bool> AimDownSightsOn { get; } = new();
    }
}
