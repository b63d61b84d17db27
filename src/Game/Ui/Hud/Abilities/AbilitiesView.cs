/*
 * Feeds the parts of the ability display in two ways. BindInternal gives each of four presenters
 * its model, and these then follow it themselves. Values that move continuously, the ability's
 * progress and the stun, are pulled from the character in every frame by Pull, for as long as the
 * binding lasts.
 */
using Engine.Content;
using Engine.Reactive;
using Engine.Time;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>What the watched character can cast, what works on him, and what blinds him.</summary>
public sealed class AbilitiesView : CharacterWidget
{
    [Serialized]
    internal AbilityCasterPresenter _abilityCasterPresenter = null!;

    [Serialized]
    internal ThrowableCasterPresenter _throwableCasterPresenter = null!;

    [Serialized]
    internal BuffIconCollectionPresenter _buffIconCollectionPresenter = null!;

    [Serialized]
    internal SprintIconPresenter _sprintIconPresenter = null!;

    [Serialized]
    internal FlashEffect _flashEffect = null!;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model)
    {
        // A character without this caster passes null on to Bind.
        yield return _abilityCasterPresenter.Bind(model.ClassAbilityCaster?.GetModel());
        yield return _throwableCasterPresenter.Bind(model.ThrowableAbilityCaster?.GetModel());
        yield return _buffIconCollectionPresenter.Bind(model.BuffReceiver?.GetModel().BuffSpriteDatas);
        yield return _sprintIconPresenter.Bind(model.PlayerInputModel);
        // Subscribed after the presenters are bound: AbilityCasterPresenter resets its phase on
        // binding, so the first Render afterwards sets its looks anew.
        yield return Streams.EveryFrame(FramePhase.LateUpdate).Subscribe(_ => Pull(model));
    }

    private void Pull(CharacterModel model)
    {
        // Looked up in each frame; while there is no caster, the ring is simply not rendered.
        if (model.ClassAbilityCaster is { } caster)
        {
            _abilityCasterPresenter.Render(caster.GetRenderOutput());
        }

        if (model.StunEffect is { } stun)
        {
            _flashEffect.Render(stun.GetSimulationOutput());
        }
    }
}
