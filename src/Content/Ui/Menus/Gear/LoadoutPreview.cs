/*
 * Puts together the 3D figures and firearms that the menus show for a loadout. Dressed creates a
 * child for the firearm, one for each piece of clothing and one for the figure, then joins them
 * under a Loadout3DPresenter on the root. Loadout does the same inside a preview that renders to a
 * texture, and Firearm shows a weapon alone. Whoever calls them still has to bind a loadout or a
 * slot to the result.
 */
using Content.Animations;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

internal static class LoadoutPreview
{
    /// <summary>A preset's heister, dressed and armed, for whoever binds a loadout to it.</summary>
    public static RenderToTexture Loadout(this SceneObject parent, float turn = 168, bool isOfItem = false)
    {
        var preview = parent.Preview(turn, isOfItem);
        // The figure is built on the preview's own object and also gets the preview, so that the
        // character presenter knows the texture it is drawn to.
        preview.SceneObject.Dressed(preview);
        return preview;
    }

    /// <summary>The heister of whatever loadout is bound to it; without a picture he stands where the object is.</summary>
    public static Loadout3DPresenter Dressed(this SceneObject root, RenderToTexture? preview = null)
    {
        // This one firearm presenter is shared by the character, the attachments and the loadout,
        // so they all work on the same weapon.
        var hand = root.AddChild("Firearm");
        var firearm = hand.Add<Firearm3DPresenter>();
        hand.Add<AsyncFirearm3DPresenter>();
        // Each piece yields two references: the holder goes to the character, which wears it, and
        // the slot to the loadout, which chooses it. They are made first because both presenters
        // below need them.
        var (mask, suit, gloves, bag) = (
            root.Holder<Mask3DPresenter, AsyncMask3DPresenter, MaskLoadout3DPresenter>(),
            root.Holder<Suit3DPresenter, AsyncSuit3DPresenter, SuitLoadout3DPresenter>(),
            root.Holder<Gloves3DPresenter, AsyncGloves3DPresenter, GlovesLoadout3DPresenter>(),
            root.Holder<Bag3DPresenter, AsyncBag3DPresenter, BagLoadout3DPresenter>()
        );

        var figure = root.AddChild("Figure");
        // The dummy animator and the character presenter must get the same renderer, or the pose
        // would play on a figure other than the dressed one.
        var animation = AnimationSets.AddRenderer(figure.AddChild("Animation"), ViewContext.ThirdPersonView);
        figure.Add(new DummyCharacterAnimator { _characterAnimationRenderer = animation });
        var character = figure.Add(
            new Character3DPresenter
            {
                _characterAnimationRenderer = animation,
                _firearm3DPresenter = firearm,
                _mask3DPresenter = mask.Holder,
                _suit3DPresenter = suit.Holder,
                _gloves3DPresenter = gloves.Holder,
                _bag3DPresenter = bag.Holder,
                _renderToTexture = preview,
            }
        );
        figure.Add<AsyncCharacter3DPresenter>();
        // The initialiser adds the missing components to hand and figure as it runs, so they exist
        // before the loadout presenter joins the root.
        return root.Add(
            new Loadout3DPresenter
            {
                _attachment3DPresenter = hand.Add(new Attachment3DPresenter { _firearm3DPresenter = firearm }),
                _character3DPresenter = character,
                _firearm3DPresenter = firearm,
                _characterLoadout3DPresenter = figure.Add<CharacterLoadout3DPresenter>(),
                _firearmLoadout3DPresenter = hand.Add<FirearmLoadout3DPresenter>(),
                _maskLoadout3DPresenter = mask.Slot,
                _suitLoadout3DPresenter = suit.Slot,
                _glovesLoadout3DPresenter = gloves.Slot,
                _bagLoadout3DPresenter = bag.Slot,
            }
        );
    }

    /// <summary>A firearm from its side, for whoever binds a slot of a preset to it.</summary>
    public static RenderToTexture Firearm(this SceneObject parent)
    {
        // The default turn for a heister is 168; 78 is 90 less, which turns the firearm's side to
        // the viewer.
        var preview = parent.Preview(turn: 78, isOfItem: true).Covering();
        var stand = preview.SceneObject.AddChild("Firearm");
        // With no character here, the firearm presenter itself receives the preview.
        var firearm = stand.Add(new Firearm3DPresenter { _renderToTexture = preview });
        stand.Add<AsyncFirearm3DPresenter>();
        stand.Add<FirearmLoadout3DPresenter>();
        stand.Add(new Attachment3DPresenter { _firearm3DPresenter = firearm });
        stand.Add<FirearmSlot3DPresenter>();
        return preview;
    }

    /// <summary>
    /// Makes one child with three components: the presenter that shows the piece, its async
    /// companion and its loadout slot. The child is named after the holder's type, so renaming the
    /// type renames the object as well.
    /// </summary>
    private static (THolder Holder, TSlot Slot) Holder<THolder, TAsync, TSlot>(this SceneObject root)
        where THolder : Component, new()
        where TAsync : Component, new()
        where TSlot : Component, new()
    {
        var child = root.AddChild(typeof(THolder).Name);
        var holder = child.Add<THolder>();
        child.Add<TAsync>();
        return (holder, child.Add<TSlot>());
    }
}
