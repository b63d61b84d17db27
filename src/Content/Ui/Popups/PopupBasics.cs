/*
 * Holds the canvas, buttons and dialogs that other popup code depends on, each as an entry with a
 * factory that builds it. Templates and BuiltIn gather other entries by reading their Value, so
 * building either one needs the entries it names. Waiting lays out a dialog around a running task,
 * and StandardPopups calls it for its own waiting popup.
 */
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What the game needs to say that something has gone wrong, and so has from its first frame.</summary>
[Package("Boot")]
internal static class PopupBasics
{
    /// <summary>In front of menus, HUD and loading screens.</summary>
    public const int SortingOrder = 5000;

    public static Entry<Canvas> PopupCanvas { get; } =
        new(() =>
        {
            var canvas = Canvas.Create("Popups", SortingOrder);
            canvas.SceneObject.Add<SmallScreenCanvas>();
            return canvas;
        });

    /// <summary>
    /// Among these four buttons only this one is marked as the default and only CancelButton sounds
    /// like going back. The label is left unset in all of them.
    /// </summary>
    public static Entry<SmartButton> ConfirmButton { get; } =
        new(() => Loose(parent => parent.PrimaryButton(default).Default()));
    public static Entry<SmartButton> CancelButton { get; } =
        new(() => Loose(parent => parent.Button(default).SoundingBack()));
    public static Entry<SmartButton> SecondaryButton { get; } = new(() => Loose(parent => parent.Button(default)));
    public static Entry<SmartButton> AuthenticateOption { get; } =
        new(() => Loose(parent => parent.Button(default, Icons.Person)));

    public static Entry<UITemplates> Templates { get; } =
        new(() =>
            new()
            {
                ConfirmButtonTemplate = ConfirmButton.Value,
                CancelButtonTemplate = CancelButton.Value,
                SecondaryButtonTemplate = SecondaryButton.Value,
                AuthenticateOptionTemplate = AuthenticateOption.Value,
                RenderToTextureCamera = Previews.Camera.Value,
            }
        );

    public static Entry<AsyncChoiceUIPopup> Choice { get; } =
        Dialog.Template(dialog => new AsyncChoiceUIPopup
        {
            _title = dialog.Title(),
            _description = dialog.Description(),
            _buttonParent = dialog.Buttons().Inactive(),
        });

    public static Entry<AsyncWaitForInternetPopup> WaitForInternet { get; } =
        Dialog.Template(dialog => Waiting<AsyncWaitForInternetPopup>(dialog, Icons.Offline));

    public static Entry<BuiltInPopups> BuiltIn { get; } =
        new(() => new() { _templates = [Choice.Value.SceneObject, WaitForInternet.Value.SceneObject] });

    /// <summary>
    /// Fills fields of AsyncWaitForTaskPopup, so T can be that class or a subclass with a
    /// parameterless constructor. The title cannot be dismissed, and the button row starts
    /// inactive.
    /// </summary>
    public static T Waiting<T>(Dialog dialog, Sprite icon)
        where T : AsyncWaitForTaskPopup, new()
    {
        var title = dialog.Title(icon: icon, isDismissible: false);
        var row = dialog.Body.Row(Space.Apart);
        var dial = row.AddRect("Busy").Sized(72, 72);
        // The dial is already in the row, so the description lands after it and grows into the
        // remaining width. The buttons come last because initialisers run from top to bottom.
        return new T
        {
            _title = title,
            _asyncPresenter = dial.Add(
                new AsyncPresenter { _inProgressParent = dial.Spinner(72), StayBusyWhenFinished = true }
            ),
            _description = row.Label(default).Grow(),
            _buttonParent = dialog.Buttons().Inactive(),
        };
    }

    /// <summary>
    /// A button has to be added to some parent, so it is built in a loose container and then
    /// detached.
    /// </summary>
    private static SmartButton Loose(Func<SceneObject, SmartButton> add) => add(Containers.Loose()).Detached();
}
