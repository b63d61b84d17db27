namespace Legacy.Characters;

public sealed partial class AbilityManager
{
    public const int PlayerLevelCap = 20;
    public const int UnlockPointsPerLevel = 1;
    public const int SkillPointsPerLevel = 2;
    public const int CreditsPerLevelUp = 500;

    private const float ExperienceExpMul = 1.85f;
    private const float ExperienceBase = 2;
    private const float ExperienceCompensation = 90;

    private int m_Experience;
    private int m_ReskillCount;

    public event Action<AbilityManager>? OnLevelChange;
    public event Action<AbilityManager>? OnUpgradePointsChange;
    public event Action<AbilityManager>? OnUnlockPointsChange;

    /// <summary>After either of the two before.</summary>
    public event Action<AbilityManager>? OnPointsChange;
    public event Action<AbilityManager>? OnExpChange;

    /// <summary>1 to <see cref="PlayerLevelCap"/>.</summary>
    public int Level
    {
        get;
        set
        {
            field = Math.Clamp(value, 1, PlayerLevelCap);
            Raise("level ", OnLevelChange);
        }
    } = 1;

    /// <summary>For buying abilities.</summary>
    public int UnlockPoints
    {
        get;
        set
        {
            field = value;
            Raise("on points change", OnUnlockPointsChange + OnPointsChange);
        }
    }

    /// <summary>For their tracks.</summary>
    public int UpgradePoints
    {
        get;
        set
        {
            field = value;
            Raise("on points change", OnUpgradePointsChange + OnPointsChange);
        }
    }

    /// <summary>Within the level. What is enough for the next one brings that at once.</summary>
    public int Experience
    {
        get => m_Experience;
        set
        {
            if (Level == PlayerLevelCap)
            {
                m_Experience = 0;
                return;
            }

            m_Experience = value;
            while (Level < PlayerLevelCap && m_Experience >= ExperienceForNextLevel)
            {
                m_Experience -= ExperienceForNextLevel;
                IncreaseLevel();
            }

            m_Experience = Level < PlayerLevelCap ? m_Experience : 0;
            Raise("exp", OnExpChange);
        }
    }

    public int ExperienceForNextLevel =>
        Level < PlayerLevelCap
            ? (int)((MathF.Pow(MathF.E, MathF.Log(Level) * ExperienceExpMul) + ExperienceBase) * ExperienceCompensation)
            : 0;

    /// <summary>Up to which the player has seen what he got.</summary>
    public int LastProcessedLevel { get; set; }

    public void ApplyLevelUp() => LastProcessedLevel = Level;

    public void AddExperience(int exp)
    {
        if (exp < 1)
        {
            Log.Error($"Attempt to add zero or less then zero exp {exp}");
        }
        else if (Level < PlayerLevelCap && exp > int.MaxValue - m_Experience)
        {
            Log.Error($"Too much experience! Attempt to add {exp} to {m_Experience}");
        }
        else if (Level < PlayerLevelCap)
        {
            Experience = m_Experience + exp;
        }
    }

    public void IncreaseLevel()
    {
        Level++;
        UnlockPoints += UnlockPointsPerLevel;
        UpgradePoints += SkillPointsPerLevel;
    }

    /// <summary>Takes the levels that loaded experience is enough for.</summary>
    public void ExperienceCheck() => Experience = m_Experience;

    public void ForceLevelUp() => AddExperience(ExperienceForNextLevel - m_Experience);

    public void ForceLevelUp(int toLevel)
    {
        while (Level < Math.Min(toLevel, PlayerLevelCap))
        {
            // A loaded tree may already have more than it takes.
            Experience = Math.Max(m_Experience, ExperienceForNextLevel);
        }
    }

    /// <summary>What a listener does wrong must not cost the player his points.</summary>
    private void Raise(string what, Action<AbilityManager>? listeners)
    {
        try
        {
            listeners?.Invoke(this);
        }
        catch (Exception exception)
        {
            Log.Error($"Exception in on {what} handler", exception);
        }
    }
}
