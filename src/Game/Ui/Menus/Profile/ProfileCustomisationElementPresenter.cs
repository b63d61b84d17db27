/*
 * Lends the child, such as the portrait inside a frame, to the place that an instantiated piece
 * offers, and takes it back when the returned disposable is disposed.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a piece of a player's card, and puts another one into it for as long.</summary>
public sealed class ProfileCustomisationElementPresenter : TemplatePresenter<ProfileCustomisationElement>
{
    [Serialized]
    internal RectTransform? _childElementPresenter;

    protected override IDisposable OnTemplateInstantiated(ProfileCustomisationElement instance)
    {
        // Without a child or a place for it nothing moves, so nothing has to be undone.
        if (_childElementPresenter is not { } child || instance.ChildElementParent is not { } place)
        {
            return Disposable.Empty;
        }

        // Must be read before the move, which changes the parent.
        var home = child.SceneObject.Parent;
        child.SetParentWithLocalIdentity(place);
        return Disposable.Create(() =>
        {
            // On teardown the child may be destroyed already or its old parent on the way out;
            // then it stays where it is.
            if (child.IsAlive() && home is { IsDoomed: false })
            {
                child.SetParentWithLocalIdentity(home.Transform);
            }
        });
    }
}

public sealed class AsyncProfileCustomisationElementPresenter
    : AsyncPresenter<ProfileCustomisationElement, ProfileCustomisationElementPresenter>;
