/*
 * Makes the list entries that stand for sign-in methods, and the helpers that put them on a page.
 * Every entry carries one hidden group of icon and name for each known method, and the presenter's
 * lookup from method to group lets a single template serve them all. Line is plain text, while
 * Choice and Link start from the same pressable card. Each template passes through Pooled last,
 * and Methods then gives it to a collection presenter as the thing to repeat.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Sign-in methods as entries of lists.</summary>
[Package("Accounts")]
internal static class AuthMethodWidgets
{
    /// <summary>
    /// The one list of methods that entries can show. A method missing here gets no group, and one
    /// listed twice makes ToDictionary throw when an entry is built. Its name also forms the text
    /// key, as in AUTH_METHOD_DeviceId.
    /// </summary>
    private static readonly (AuthMethod Method, Sprite Icon)[] Looks =
    [
        (AuthMethod.DeviceId, Icons.Mask),
        (AuthMethod.GooglePlayGames, Icons.Gamepad),
        (AuthMethod.AppleSignIn, Icons.Key),
    ];

    /// <summary>Only names it.</summary>
    public static Entry<AuthMethodPresenter> Line { get; } =
        new(() => Pooled(Containers.Loose().Row().Method(TextStyle.Small)));

    public static Entry<AuthMethodPresenter> Choice { get; } = new(() => Pooled(Pressable(Anchor.Center)));

    public static Entry<AuthMethodPresenter> Link { get; } =
        new(() =>
        {
            // The name is aligned left here, where Choice centres it, because the status chip
            // takes the right end of the same card.
            var entry = Pressable(Anchor.Left);
            var status = entry
                .SceneObject.Row()
                .Named("Status")
                .Covering(new Insets(Space.Apart, 0))
                .Aligned(Anchor.Right);
            // The three chips share one row, one for each link status, and the presenter holds
            // them separately. The button is expected to be there because Pressable assigns one;
            // an entry made like Line has none.
            entry.SceneObject.Add(
                new AuthMethodLinkStatusPresenter
                {
                    _smartButton = entry.Button!,
                    _unlinkedParent = status.Chip("LINK_STATUS_Unlinked", UiColors.Accent, Icons.Plus).SceneObject,
                    _linkedParent = status.Chip("LINK_STATUS_Linked", UiColors.Good, Icons.Check).SceneObject,
                    _linkedWithUnknownCredentialsParent = status
                        .Chip("LINK_STATUS_LinkedWithUnknownCredentials", UiColors.Gold, Icons.Warning)
                        .SceneObject,
                }
            );
            return Pooled(entry);
        });

    extension(SceneObject holder)
    {
        /// <summary>Makes a row show the icon and the name of the method that it is bound to.</summary>
        public AuthMethodPresenter Method(TextStyle style) =>
            holder.Add(new AuthMethodPresenter { _parentLookup = Groups(holder, style) });

        /// <summary>Makes a column list methods.</summary>
        public AuthMethodCollectionPresenter Methods(Entry<AuthMethodPresenter> entry) =>
            holder.Add(
                new AuthMethodCollectionPresenter
                {
                    _subPresenterTemplate = entry.Value,
                    _subPresenterParent = holder.Transform,
                }
            );
    }

    private static AuthMethodPresenter Pressable(Vector2 alignment)
    {
        var card = Containers.Loose().Card("Method").Tall(Space.ButtonHeight);
        // The row covers the card with an inset at the sides only, so the alignment decides where
        // the name stands across the whole button.
        var row = card.SceneObject.Row().Covering(new Insets(Space.Apart, 0)).Aligned(alignment);
        return card.SceneObject.Add(
            new AuthMethodPresenter { _smartButton = card, _parentLookup = Groups(row, TextStyle.Lead) }
        );
    }

    private static Dictionary<AuthMethod, SceneObject> Groups(SceneObject row, TextStyle style) =>
        Looks.ToDictionary(
            look => look.Method,
            look =>
            {
                // Groups start inactive, so an unbound entry shows no method at all instead of all
                // three on top of one another.
                var group = row.Row(12).Named(look.Method.ToString()).Inactive();
                group.Icon(look.Icon, style.Size + 4, UiColors.Muted);
                group.Label($"AUTH_METHOD_{look.Method}", style);
                return group;
            }
        );

    private static AuthMethodPresenter Pooled(AuthMethodPresenter entry)
    {
        // Ensure comes before Detached so that the template already carries its injection root
        // when it is handed out for copying.
        entry.SceneObject.Ensure<SmartInjectionRoot>();
        return entry.Detached();
    }
}
