/*
 * Switches whole objects by their IsActive flag: ListProfile picks the direction for each list and
 * calls Switch, which hands it to Activate.
 */
using Engine.Scenes;

namespace Legacy.Scenes.Profiles;

/// <summary>Activates and deactivates whole objects.</summary>
public sealed class SceneObjectProfile(
    List<SceneObject> inBehaviorsOn,
    List<SceneObject> inBehaviorsOff,
    int inPriority,
    string inName
) : ListProfile<SceneObject>(inBehaviorsOn, inBehaviorsOff, inPriority, inName)
{
    public static void Activate(SceneObject? inSceneObject, bool inActivate)
    {
        // An object destroyed since the list was made is passed over, as is null.
        if (inSceneObject.IsAlive())
        {
            inSceneObject.IsActive = inActivate;
        }
    }

    protected override void Switch(SceneObject thing, bool isOn) => Activate(thing, isOn);
}
