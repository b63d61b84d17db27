using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class PlayFabDataBehaviour
{
    /// <summary>The player or bot behind a character.</summary>
    public sealed class Model
    {
        public ReactiveProperty<string> DisplayName { get; } = new();
        public ReactiveProperty<int> Level { get; } = new();
        public ReactiveProperty<bool> IsRealPlayer { get; } = new();
    }
}
