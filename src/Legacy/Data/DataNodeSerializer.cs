/*
 * Copies fields between an object and a DataNode by reflection. Both directions take their fields
 * from SerializedFields.Of and match them to children by field name. SerializeToNode chooses by
 * the value it finds and leaves nulls and arrays to AddNullable, whereas Deserialize lets TryRead
 * choose by the declared type of the field. What neither can handle goes to the log instead of
 * raising an exception here.
 */
using System.Reflection;
using Engine;

namespace Legacy.Data;

/// <summary>Writes the fields of a plain object into a tree, a child for each, and reads them back.</summary>
public static class DataNodeSerializer<T>
    where T : class, new()
{
    /// <param name="obj">Its run-time type decides what is written.</param>
    /// <param name="nodeName">Without one, the name of that type.</param>
    public static DataNode Serialize(T obj, string? nodeName = null)
    {
        var holder = new DataNode(string.IsNullOrEmpty(nodeName) ? obj.GetType().Name : nodeName);
        SerializeToNode(holder, obj);
        return holder;
    }

    public static void SerializeToNode(DataNode holder, T obj)
    {
        foreach (var field in SerializedFields.Of(obj.GetType()))
        {
            var value = field.GetValue(obj);
            // Null matches none of the type patterns, so a null string or array falls through to
            // the default case, where only the declared type can tell them apart.
            switch (value)
            {
                case bool flag:
                    holder.AddBool(field.Name, flag);
                    break;
                case int number:
                    holder.AddInt(field.Name, number);
                    break;
                case float number:
                    holder.AddFloat(field.Name, number);
                    break;
                case Enum or string:
                    // An enum is written as its text, usually the name of the member, so renaming
                    // a member affects trees already written.
                    holder.AddString(field.Name, value.ToString());
                    break;
                default:
                    AddNullable(holder, obj, field, value);
                    break;
            }
        }
    }

    /// <summary>A field without a child keeps its value; one whose child cannot be read becomes 0, false or null.</summary>
    public static void Deserialize(T? obj, DataNode node)
    {
        if (obj is null)
        {
            Application.Current.Log.Error("Can't deserialize null object!");
            return;
        }

        foreach (var field in SerializedFields.Of(obj.GetType()))
        {
            if (node.FindNode(field.Name) is { } child && TryRead(field, node, child, out var value))
            {
                field.SetValue(obj, value);
            }
        }
    }

    /// <summary>
    /// Fields without a child keep what the constructor of T gave them.
    /// </summary>
    public static T Deserizalize(DataNode node)
    {
        var obj = new T();
        Deserialize(obj, node);
        return obj;
    }

    /// <summary>
    /// Takes what the switch in SerializeToNode did not match. A string field gets here only when
    /// it is null, so null is what is written.
    /// </summary>
    private static void AddNullable(DataNode holder, T obj, FieldInfo field, object? value)
    {
        if (field.FieldType == typeof(string))
        {
            holder.AddString(field.Name, null);
        }
        else if (field.FieldType == typeof(int[]))
        {
            holder.AddIntArray(field.Name, (int[]?)value);
        }
        else if (field.FieldType == typeof(float[]))
        {
            holder.AddFloatArray(field.Name, (float[]?)value);
        }
        else if (field.FieldType.IsArray)
        {
            ReportArray(field);
        }
        else
        {
            Application.Current.Log.Error($"Unsupported serializable object {field.Name} in {obj.GetType().Name}");
        }
    }

    /// <summary>
    /// True means that the value is to be set, even if it is null; false leaves the field as it
    /// was.
    /// </summary>
    private static bool TryRead(FieldInfo field, DataNode node, DataNode child, out object? value)
    {
        var type = field.FieldType;
        // Plain values are looked up again by name through the node, with false or 0 as the
        // fallback, while strings and arrays are read from the child itself.
        value =
            type == typeof(string) ? child.Content
            : type == typeof(bool) ? node.FindBoolValue(field.Name, false)
            : type == typeof(int) ? node.FindIntValue(field.Name, 0)
            : type == typeof(float) ? node.FindFloatValue(field.Name, 0f)
            : type.IsEnum ? Enum.ToObject(type, node.FindEnumValue(field.Name, type))
            : type == typeof(int[]) ? child.ReadAsIntArray()
            : type == typeof(float[]) ? child.ReadAsFloatArray()
            : null;
        // Null is a proper result for a string or an array. For other types it means that no
        // branch above matched, which is logged below.
        if (value is not null || type == typeof(string) || type.IsArray)
        {
            // Only a child that is a list yet gave no array is reported; the field still becomes
            // null.
            if (child.IsList && type.IsArray && value is null)
            {
                ReportArray(field);
            }

            return true;
        }

        Application.Current.Log.Error(
            $"Field type {field.Name} in {field.ReflectedType!.FullName} is of unsupported type {type.FullName}"
        );
        return false;
    }

    /// <summary>
    /// The field must be of an array type, as both callers check, or there is no element type to
    /// name.
    /// </summary>
    private static void ReportArray(FieldInfo field) =>
        Application.Current.Log.Error($"Unsupported array type {field.FieldType.GetElementType()!.FullName}");
}
