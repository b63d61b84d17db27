/*
 * Gives an application shortcuts to its interface, view and popup services, and a scene object its
 * rectangle or a new child rectangle that fills it.
 */
using Engine.Scenes;

namespace Engine.Ui;

public static class UiExtensions
{
    extension(Application application)
    {
        public UserInterface Ui => application.Facility<UserInterface>();
        public ViewRegistry Views => application.Facility<ViewRegistry>();
        public PopupQueue Popups => application.Facility<PopupQueue>();
    }

    extension(SceneObject sceneObject)
    {
        // The cast fails on an object with another kind of transform; throwing here names its path
        // instead of passing on null.
        public RectTransform RectTransform =>
            sceneObject.Transform as RectTransform
            ?? throw new InvalidOperationException(
                $"'{sceneObject.Path}' should be a rectangle; make it with AddRect."
            );

        /// <summary>Makes a last child that is a rectangle and fills this one.</summary>
        public SceneObject AddRect(string name) => sceneObject.AddChild(name, new RectTransform().Fill());
    }
}
