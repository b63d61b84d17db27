using Engine.Content;
using Engine.Scenes;

namespace Legacy.Characters;

/// <summary>The health of whatever can be damaged, with two shields that take the damage first.</summary>
public class ObjectStatusBase : Component
{
    [Serialized]
    internal float m_HP = 100;

    [Serialized]
    internal float m_SP = 100;

    /// <summary>Goes before the other shield.</summary>
    [Serialized]
    internal float m_ESP;

    private float m_MaxHP;
    private float m_MaxSP;

    public event Action<SceneObject>? OnReset;
    public event Action<float, ObjectStatusBase>? OnMaxHPChange;
    public event Action<float, ObjectStatusBase>? OnMaxSPChange;

    /// <summary>Below 0 after more damage than it had.</summary>
    public float ActualHP
    {
        get => m_HP;
        set => m_HP = value;
    }

    public float ActualSP
    {
        get => m_SP;
        set => m_SP = value;
    }

    public float ActualESP
    {
        get => m_ESP;
        set => m_ESP = value;
    }

    public float MaximumHP
    {
        get => m_MaxHP;
        set
        {
            m_MaxHP = value;
            OnMaxHPChange?.Invoke(value, this);
        }
    }

    public float MaximumSP
    {
        get => m_MaxSP;
        set
        {
            m_MaxSP = value;
            OnMaxSPChange?.Invoke(value, this);
        }
    }

    /// <summary>For whoever adds to that shield; nothing here holds it to this.</summary>
    [field: Serialized]
    public float MaximumESP { get; set; } = 500;

    public bool IsDeath { get; protected set; }

    public void ResetHP(float inValue)
    {
        m_HP = inValue;
        MaximumHP = inValue;
    }

    public void ResetSP(float inValue)
    {
        m_SP = inValue;
        MaximumSP = inValue;
    }

    public void ResetESP() => m_ESP = 0;

    /// <returns>What is left of the health.</returns>
    public virtual float RemoveHealth(float inDamage)
    {
        if (inDamage < 0)
        {
            Application.Log.Error("HEALTH damage is negative");
        }

        return m_HP -= inDamage;
    }

    /// <returns>What the shields do not stop.</returns>
    public virtual float RemoveShield(float inDamage) => Remove(ref m_SP, RemoveExtraShield(inDamage));

    /// <inheritdoc cref="RemoveShield"/>
    public float RemoveExtraShield(float inDamage) => Remove(ref m_ESP, inDamage);

    /// <summary>As good as new.</summary>
    public virtual void Restart()
    {
        (m_ESP, IsDeath, m_HP, m_SP) = (0, false, m_MaxHP, m_MaxSP);
        OnReset?.Invoke(SceneObject);
    }

    protected override void Awake() => (m_MaxHP, m_MaxSP) = (m_HP, m_SP);

    private static float Remove(ref float shield, float damage)
    {
        var left = shield - damage;
        shield = Math.Max(0, left);
        return Math.Max(0, -left);
    }
}
