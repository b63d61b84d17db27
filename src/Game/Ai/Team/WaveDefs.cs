/*
 * Fixed numbers that shape an assault: its phases, how fast tension and drama move, how many
 * enemies come, and how long each phase lasts. The tables are built once by static initialisers
 * and read in two steps, first by difficulty and then by number of players. WaveStats takes its
 * drama steps from the constants, while the phase records carry defaults that an initialiser can
 * replace one by one.
 */
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// A model of assaults as a curve of tension and drama. The police go by <see cref="Match.PhaseManager"/>; of this, the
/// teams know the phase.
/// </summary>
public static class WaveDefs
{
    public const float TensionIncrease_Max = 0.25f;
    public const float DramaIncrease_BleedOut = 0.1f;
    /// <summary>
    /// Five of these take drama from 0 to 1; it takes ten of the bleed-outs.
    /// </summary>
    public const float DramaIncrease_Fatal = 0.2f;

    /// <summary>For each point of damage.</summary>
    public const float DramaIncrease_DamageMultiplier = 1f / 460;

    /// <summary>What is left of it at <see cref="DramaIncrease_DistanceMax"/> metres.</summary>
    public const float DramaIncrease_DistanceMultiplierMin = 0.5f;
    public const float DramaIncrease_DistanceMax = 60;
    /// <summary>
    /// Full drama drains away in 30 seconds. From the build limit of 0.95 to the fade limit of 0.25
    /// it takes 21.
    /// </summary>
    public const float DramaDecrease_PerSecond = 1f / 30;

    public enum Phase
    {
        /// <summary>
        /// The default of the enum, so a new WaveStats holds it until SetPhase is first called.
        /// </summary>
        Invalid = 0,
        Anticipation = 1,
        Build = 2,
        Sustain = 3,
        Fade = 4,
        Regroup = 5,
        Recon = 6,
    }

    /// <summary>
    /// Repeat puts the same PlayersList into all five places. That works because the list has no
    /// way to be changed once it is built.
    /// </summary>
    public static DifficultyList<PlayersList<MinMax>> AssaultTable_MaxEnemiesAtOnce { get; } =
        new(Enumerable.Repeat(new PlayersList<MinMax>([new(4, 8), new(4, 8), new(4, 8), new(4, 8)]), 5));

    /// <summary>Ten more for each further player, five more for each difficulty.</summary>
    public static DifficultyList<PlayersList<MinMax>> AssaultTable_TotalEnemiesInWave { get; } =
        new(
            Enumerable
                .Range(0, 5)
                .Select(difficulty => new PlayersList<MinMax>(
                    Enumerable
                        .Range(0, 4)
                        .Select(player => 20 + 5 * difficulty + 10 * player)
                        .Select(least => new MinMax(least, least + 10))
                ))
        );

    public readonly record struct MinMax(float Min, float Max);

    public sealed class DifficultyList<T>(IEnumerable<T> values)
    {
        private readonly T[] _values = [.. values];

        /// <summary>
        /// The enum's number is the index, so a difficulty numbered past the end throws. In
        /// AssaultTable_TotalEnemiesInWave, difficulty 2 with player index 1 gives 20 + 10 + 10 =
        /// 40 as the least, and 50 as the most.
        /// </summary>
        public T GetValue(Difficulty difficulty) => _values[(int)difficulty];
    }

    public sealed class PlayersList<T>(IEnumerable<T> values)
    {
        private readonly T[] _values = [.. values];

        /// <param name="playersCount">Counted from 0.</param>
        public T GetValue(int playersCount) => _values[playersCount];
    }

    public sealed record AnticipationPhaseData
    {
        public DifficultyList<float> Duration { get; init; } = new([40, 38, 35, 32, 30]);
        public float Duration_NoCivilian { get; init; } = 20;
        public float DramaLimit { get; init; } = 0.95f;
        public int EnemyDecreaseAmount { get; init; } = 1;
    }

    public sealed record BuildPhaseData(float Duration = 35, float DramaLimit = 0.95f);

    public sealed record SustainPhaseData
    {
        /// <summary>
        /// Each further player adds 4 to the minimum and 16 to the maximum, so the maximum stays
        /// four times the minimum.
        /// </summary>
        public PlayersList<MinMax> Duration { get; init; } =
            new([new(40, 160), new(44, 176), new(48, 192), new(52, 208)]);
    }

    public sealed record FadePhaseData(
        float DurationMin = 5,
        float DurationMax = 300,
        int EnemiesLimit = 20,
        float DramaLimit = 0.25f
    );

    public sealed record RegroupPhaseData(float Duration = 15, float DramaLimit = 0.25f);

    public sealed record ReconPhaseData(float Duration = 0);

    /// <summary>
    /// A plain new() yields a full set of defaults. An initialiser or a with expression can
    /// exchange one phase and leave the others as they are.
    /// </summary>
    public sealed record PhaseData
    {
        public AnticipationPhaseData Anticipation { get; init; } = new();
        public BuildPhaseData Build { get; init; } = new();
        public SustainPhaseData Sustain { get; init; } = new();
        public FadePhaseData Fade { get; init; } = new();
        public RegroupPhaseData Regroup { get; init; } = new();
        public ReconPhaseData Recon { get; init; } = new();
    }
}

public readonly record struct SpawnParameters(int NumberOfEnemiesTotal, int NumberOfEnemiesAtOnce);
