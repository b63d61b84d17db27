using Engine;
using Legacy.Data;

namespace Legacy.Settings;

/// <summary>Where a button or stick lies on the screen, in shares of its size.</summary>
public sealed class TouchControlDescriptor(
    ActionControlType type,
    string localizedId,
    string spriteId,
    bool isResizable
)
{
    private const int SmallDpi = 326;
    private const int WideScreen = 1400;

    public string m_LocalizedName = localizedId;
    public ActionControlType m_Type = type;
    public bool m_HiddenFromConfig;
    public bool m_HideInConfig;
    public Vector2 m_Position = new(0.5f, 0.2f);
    public float m_Size = 0.1f;
    public string m_SpriteId = spriteId;
    public bool m_IsResizable = isResizable;

    /// <summary>All but whether the layout editor hides it.</summary>
    public TouchControlDescriptor(TouchControlDescriptor copy)
        : this(copy.m_Type, copy.m_LocalizedName, copy.m_SpriteId, copy.m_IsResizable) => CopyValues(copy);

    public delegate void TouchControlDelegate(TouchControlDescriptor inDescriptor);

    public event TouchControlDelegate? OnChange;

    public static bool IsBigScreen =>
        Application.Current.Device is var device
        && (device.DotsPerInch < SmallDpi || (device.DotsPerInch == SmallDpi && device.ScreenSize.X > WideScreen));

    public Vector2 Position
    {
        get => m_Position;
        set => Change(ref m_Position, value);
    }

    public float Size
    {
        get => m_Size;
        set => Change(ref m_Size, value);
    }

    public string SpriteId
    {
        get => m_SpriteId;
        set => Change(ref m_SpriteId, value);
    }

    public void CopyValues(TouchControlDescriptor copy)
    {
        (m_Position, m_Size) = (copy.m_Position, copy.m_Size);
        (m_SpriteId, m_IsResizable) = (copy.m_SpriteId, copy.m_IsResizable);
        FireValueChanged();
    }

    /// <summary>A listener that throws does not keep a layout from loading.</summary>
    public void FireValueChanged()
    {
        try
        {
            OnChange?.Invoke(this);
        }
        catch (Exception exception)
        {
            Application.Current.Log.Error("TOUCH DESCRIPTOR ON CHANGE CRASH", exception);
        }
    }

    public void SaveSettings(DataNode holder)
    {
        holder.AddVector2D("m_Position", m_Position);
        holder.AddFloat("m_Size", m_Size);
    }

    public void LoadSettings(DataNode holder)
    {
        m_Position = holder.FindVector2DValue("m_Position", m_Position);
        m_Size = holder.FindFloatValue("m_Size", m_Size);
        FireValueChanged();
    }

    private void Change<T>(ref T field, T value)
    {
        field = value;
        FireValueChanged();
    }
}
