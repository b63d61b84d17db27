using System.Text;
using Engine.Content.Serialization;
using Engine.Injection;

namespace Engine;

/// <summary>
/// What has to be found out about types by reflection takes long, and comes out the same in each run. So one run can note
/// which types it has asked about, and the next find out on a thread of its own before anybody asks.
/// </summary>
public static class TypeNotes
{
    public static List<string> Take() => [.. TypeNames.Known, .. InjectionPlan.KnownTypes];

    /// <summary>Passes over what this build does not know.</summary>
    public static void Prepare(IEnumerable<string> notes)
    {
        foreach (var note in notes)
        {
            try
            {
                if (note.Contains(TypeNames.MarkSign))
                {
                    TypeNames.Find(Encoding.UTF8.GetBytes(note));
                }
                else if (Type.GetType(note) is { } type)
                {
                    InjectionPlan.Of(type);
                }
            }
            catch (Exception)
            {
                // The note is another build's, or else whoever needs the type will hear what is wrong with it.
            }
        }
    }
}
