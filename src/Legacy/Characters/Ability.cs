using Engine;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Characters;

/// <summary>
/// One ability of a character: whether it is bought and at hand, and how far each of its tracks has been upgraded. A
/// track has one effect, with a value for each level.
/// </summary>
public sealed partial class Ability
{
    private readonly List<Track> m_Tracks = [];
    private string?[]? m_UpgradeName;
    private string? m_Target;
    private bool m_Unlocked;
    private bool m_Equipped;

    private Ability(AbilityType type, AbilityClass kind, AbilityManager owner) =>
        (AbilityType, AbilityClass, AbilityOwner) = (type, kind, owner);

    public event Action<Ability>? OnAbilityChanged;

    public AbilityType AbilityType { get; }
    public AbilityClass AbilityClass { get; }
    public AbilityManager AbilityOwner { get; }

    /// <summary>To whom a <see cref="AbilityClass.Class"/> ability belongs.</summary>
    public PlayerCharacter AbilityCharacter { get; private init; }
    public bool LockedForOtherCharacters { get; private init; }

    public float PowerCost { get; private init; }

    /// <summary>In seconds.</summary>
    public float Cooldown { get; private init; }

    /// <inheritdoc cref="Cooldown"/>
    public float Duration { get; private init; }
    public float Damage { get; private init; }

    /// <summary>In metres.</summary>
    public float Range { get; private init; }
    public float Amount { get; private init; }

    /// <summary>The level at which a character may buy it.</summary>
    public int UnlockLevel { get; private init; }

    /// <summary>Whether a list begins a new row with it.</summary>
    public bool NewLineInList { get; private init; }

    /// <summary>Its place among its owner's abilities.</summary>
    public int m_AbilityIndex { get; internal set; }

    public bool FullyUpgraded { get; private set; }

    /// <summary>For whoever tells the player.</summary>
    public bool FullUpgradeReported { get; set; }

    public bool AllwaysUnlocked =>
        AbilityType is AbilityType.CrouchControl or AbilityType.Sprint or AbilityType.ExplosiveWeapons;

    public bool Unlocked
    {
        get => AllwaysUnlocked || m_Unlocked;
        set
        {
            m_Unlocked = value;
            FireOnChange();
        }
    }

    public bool Equipped
    {
        get => m_Equipped;
        set
        {
            m_Equipped = value;
            FireOnChange();
        }
    }

    public bool CanBeEquipped => Unlocked && AbilityClass is (AbilityClass.Special or AbilityClass.Class);
    public bool CanBeUnlocked => AbilityOwner.Level >= UnlockLevel;

    /// <summary>In credits.</summary>
    public int UnlockPrice =>
        UnlockLevel switch
        {
            < 10 => 25,
            < 20 => 50,
            _ => 100,
        };

    public int AbilityValueCount => m_Tracks.Count;

    public void UnlockAbility()
    {
        CheckFullUpgrade();
        Unlocked = true;
    }

    /// <summary>As nobody has bought it.</summary>
    public void ResetValues()
    {
        m_Equipped = m_Unlocked = false;
        m_Tracks.ForEach(track => track.Level = 0);
        CheckFullUpgrade();
        FireOnChange();
    }

    /// <summary>A level that the track does not have becomes its nearest.</summary>
    public void SetUpgradeLevel(int index, int value)
    {
        m_Tracks[index].Level = value;
        CheckFullUpgrade();
        FireOnChange();
    }

    /// <summary>0 for a track that it does not have, as in the next two.</summary>
    public int GetUpgradeLevel(int index) => Find(index)?.Level ?? 0;

    public int GetMaxUpgradeLevel(int index) => Find(index)?.LastLevel ?? 0;

    public AbilityEffectType GetValueType(int index) => Find(index)?.Effect ?? AbilityEffectType.Undefined;

    /// <summary>What a track gives at its level.</summary>
    public float GetValue(int index) => m_Tracks[index].Value;

    /// <summary>The first track with an effect, or -1.</summary>
    public int GetValueIndex(AbilityEffectType valueType) => m_Tracks.FindIndex(track => track.Effect == valueType);

    public bool IsVisibleForCharacter(PlayerCharacter inCharacter)
    {
        if (AbilityClass != AbilityClass.Class || !LockedForOtherCharacters || inCharacter == AbilityCharacter)
        {
            return true;
        }

        if (inCharacter == PlayerCharacter.Unknown)
        {
            Application.Current.Log.Warning("Unknown character!!!! Setting to visible");
            return true;
        }

        return false;
    }

    public void FireOnChange() => OnAbilityChanged?.Invoke(this);

    private void CheckFullUpgrade() => FullyUpgraded = m_Tracks.TrueForAll(track => track.Level >= track.LastLevel);

    private Track? Find(int index) => (uint)index < m_Tracks.Count ? m_Tracks[index] : null;

    private sealed class Track(AbilityEffectType effect, float[] values)
    {
        public AbilityEffectType Effect => effect;
        public int LastLevel => Math.Max(0, values.Length - 1);
        public float Value => values.Length > 0 ? values[Level] : 0;

        public int Level
        {
            get;
            set => field = Math.Clamp(value, 0, LastLevel);
        }
    }
}
