namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed partial class StatRegistry
{
    /// <summary>
    /// One record in three layers: the base, static modifiers that are applied when they change, and on top of that
    /// what the sources say, asked once in a tick at most.
    /// </summary>
    public sealed class Holder<T> : IHolder
        where T : unmanaged
    {
        private readonly StatRegistry _registry;
        private readonly List<IApplyStatModifiers<T>> _dynamicStatModifiers = new(5);
        private readonly StatModifierCollection<T> _staticStatModifierCollection = new();
        private readonly StatModifierCollection<T> _dynamicStatModifierCollection = new();
        private T _baseStats;
        private T _staticStats;
        private T _dynamicStats;
        private Known _known;
        private (int Tick, int Repeats) _evaluatedAt;

        internal Holder(StatRegistry registry) => _registry = registry;

        /// <summary>The highest layer that is up to date.</summary>
        private enum Known
        {
            Nothing,
            Base,
            Static,
            Dynamic,
        }

        /// <summary>What the sources change, as of the last read.</summary>
        public ref readonly T StaticStats => ref _staticStats;

        public void SetBaseStats(in T baseStats) => (_baseStats, _known) = (baseStats, Known.Base);

        /// <summary>They stay until <see cref="Clear"/>, whatever base is set meanwhile.</summary>
        public void AddStaticStatModifiers(ReadOnlySpan<StatModifier<T>> statModifiers, float multiplier)
        {
            _staticStatModifierCollection.AddStatModifiers(statModifiers, multiplier);
            ForgetAbove(Known.Base);
        }

        public void AddDynamicStatModifiers(IApplyStatModifiers<T> source)
        {
            if (!_dynamicStatModifiers.Contains(source))
            {
                _dynamicStatModifiers.Add(source);
            }

            ForgetAbove(Known.Static);
        }

        public void RemoveDynamicStatModifiers(IApplyStatModifiers<T> source)
        {
            _dynamicStatModifiers.Remove(source);
            ForgetAbove(Known.Static);
        }

        /// <summary>Forgets the base and the static modifiers; the sources stay.</summary>
        public void Clear()
        {
            _staticStatModifierCollection.Clear();
            _known = Known.Nothing;
        }

        /// <summary>False, and all zeros, while there is no base. The first read of a tick decides for all of that tick.</summary>
        public bool TryGetStats(out T stats)
        {
            if (_known == Known.Nothing)
            {
                stats = default;
                return false;
            }

            if (_known == Known.Base)
            {
                _staticStatModifierCollection.ApplyStats(_baseStats, out _staticStats);
            }

            // A repeated tick has the number of the one that it corrects, and must not get that one's result.
            var now = _registry.Runner is { } runner ? (runner.Tick, runner.TicksRepeated) : (-1, 0);
            if (_known != Known.Dynamic || _evaluatedAt != now)
            {
                Evaluate();
                (_known, _evaluatedAt) = (Known.Dynamic, now);
            }

            stats = _dynamicStats;
            return true;
        }

        private void Evaluate()
        {
            _dynamicStatModifierCollection.Clear();
            foreach (var source in _dynamicStatModifiers)
            {
                source.ApplyStatModifiers(_dynamicStatModifierCollection);
            }

            _dynamicStatModifierCollection.ApplyStats(_staticStats, out _dynamicStats);
        }

        private void ForgetAbove(Known layer) => _known = _known > layer ? layer : _known;
    }
}
