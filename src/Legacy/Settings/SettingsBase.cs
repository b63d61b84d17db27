using System.Globalization;
using Engine;
using Legacy.Data;

namespace Legacy.Settings;

/// <summary>
/// A group of settings. Whoever asks for one has all of them read from the file first; a value that the file lacks or
/// garbles keeps what it had.
/// </summary>
public abstract class SettingsBase
{
    /// <summary>What the group stores, in the order of the file.</summary>
    private protected abstract StoredSetting[] Stored { get; }

    public virtual void LoadSettings(DataNode? node)
    {
        if (node is not null)
        {
            Array.ForEach(Stored, setting => setting.Load(node));
        }
    }

    public virtual void SaveSettings(DataNode? node)
    {
        if (node is not null)
        {
            Array.ForEach(Stored, setting => setting.Save(node));
        }
    }

    /// <summary>A text as an int, a float, a flag or a value of an enumeration; null, with an error, if it is none.</summary>
    public object? ParseValue(string inString, Type type)
    {
        if (!type.IsEnum && type != typeof(int) && type != typeof(float) && type != typeof(bool))
        {
            Application.Current.Log.Error($"Unknown type to be parsed: {type.Name}");
            return null;
        }

        try
        {
            return type.IsEnum
                ? Enum.Parse(type, inString)
                : Convert.ChangeType(inString, type, CultureInfo.CurrentCulture);
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException or OverflowException)
        {
            Application.Current.Log.Error($"Error while parsing {inString} as {type.Name}");
            return null;
        }
    }

    /// <summary>The application's group of that type.</summary>
    private protected static T Find<T>()
        where T : SettingsBase, new()
    {
        var group = Application.Current.Facility<T>();
        SettingsManager.Init();
        return group;
    }

    private protected static StoredSetting Smart(string name, SmartValue<float> value) =>
        new(node => LoadSmart(value, name, node), node => SaveSmart(value, name, node));

    private protected static StoredSetting Smart(string name, SmartValue<int> value) =>
        new(node => LoadSmart(value, name, node), node => SaveSmart(value, name, node));

    private protected static StoredSetting Smart(string name, SmartValue<bool> value) =>
        new(node => LoadSmart(value, name, node), node => SaveSmart(value, name, node));

    private protected static StoredSetting SmartEnum<T>(string name, SmartValue<T> value)
        where T : struct, Enum =>
        new(node => LoadSmartEnum(value, name, node), node => SaveSmartEnum(value, name, node));

    private static void LoadSmart(SmartValue<float> value, string name, DataNode node) =>
        value.Value = node.FindFloatValue(name, value.Value);

    private static void LoadSmart(SmartValue<int> value, string name, DataNode node) =>
        value.Value = node.FindIntValue(name, value.Value);

    private static void LoadSmart(SmartValue<bool> value, string name, DataNode node) =>
        value.Value = node.FindBoolValue(name, value.Value);

    private static void LoadSmartEnum<T>(SmartValue<T> value, string name, DataNode node)
        where T : struct, Enum => value.Value = node.FindEnumValue(name, value.Value);

    private static void SaveSmart(SmartValue<float> value, string name, DataNode node) =>
        node.AddFloat(name, value.Value);

    private static void SaveSmart(SmartValue<int> value, string name, DataNode node) => node.AddInt(name, value.Value);

    private static void SaveSmart(SmartValue<bool> value, string name, DataNode node) =>
        node.AddBool(name, value.Value);

    private static void SaveSmartEnum<T>(SmartValue<T> value, string name, DataNode node)
        where T : struct, Enum => node.AddString(name, value.Value.ToString());
}
