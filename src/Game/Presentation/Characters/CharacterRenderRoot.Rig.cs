using Engine.Animation;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    private AnimationRigComponents _currentAnimationRigComponents;

    private TemplateInstancePool<T>.Releaser Acquire<T>(T? template, NamedAsset looks)
        where T : Component =>
        _objectPoolRoot
            .GetPool(
                template
                    ?? throw new ContentException($"{looks.Name} has no {typeof(T).Name} for {_evaluatedViewContext}."),
                inject: true
            )
            .Acquire();

    /// <summary>The new rig stands unarmed until the next frame's loadout step: the old firearm may be of another view.</summary>
    private void InstantiateCharacter(CharacterLoadoutRenderAssets assets, ViewContext view)
    {
        var seen = CurrentCharacterRenderer is { IsVisibleAndAnimating: true } or { RagdollIsActive: true }
            ? CurrentCharacterRenderer.AnimPlayer
            : null;
        var rig = Acquire(assets.CharacterRenderAssets.RendererSelector.GetView(view), assets.CharacterRenderAssets);
        rig.Instance.AnimPlayer.ForgetPose();
        rig.Instance.SetMaskTemplate(null);
        rig.Instance.SetSkin(assets.CharacterSkin);
        rig.Instance.ChooseLook(Object.Id.Raw);
        rig.Instance.EnableHelmet(view != ViewContext.Ragdoll || !HelmetDropped);
        (_clothesRequested, _restoreEvaluatedAnims) = (Clothes.All, true);
        ConfigureAnimationRig(
            new()
            {
                View = view,
                CharacterRendererReleaser = rig,
                CharacterAnimationRenderer = GetCharacterAnimationRenderer(view),
                Players = GetUnarmedPlayers(view),
            }
        );
        if (view == ViewContext.Ragdoll && seen is not null)
        {
            SetupRagdoll(rig.Instance, seen);
        }
    }

    /// <summary>Whoever is seen to be shot falls from the pose that he had, crouching or in mid-stride, away from the shot.</summary>
    private void SetupRagdoll(CharacterRenderer rig, AnimationMixer predecessor)
    {
        RenderRagdoll(rig, predecessor, _velocity);
        if (rig.RagdollIsActive)
        {
            rig.Ragdoll!.SetForce(Push with { Y = 0 });
        }
    }

    /// <summary>Makes the record the live one. This alone gives parts back to their pools: those that it replaces.</summary>
    private void ConfigureAnimationRig(AnimationRigComponents next)
    {
        var previous = _currentAnimationRigComponents;
        _currentAnimationRigComponents = next;
        var (rig, animation) = (next.CharacterRenderer!, next.CharacterAnimationRenderer!);
        previous.Unregister();
        if (rig != previous.CharacterRenderer)
        {
            rig.Init(Transform);
        }

        if (rig.FirearmParent is null)
        {
            Application.Log.Error($"CharacterRenderer has a null FirearmParent: {rig}", this);
        }
        else
        {
            next.FirearmRenderer?.Init(rig.FirearmParent);
        }

        // Every record brings a firearm of its own, or none.
        previous.FirearmRendererReleaser.Release();
        previous.AttachmentRendererReleasers?.ForEach(static attachment => attachment.Release());
        if (rig != previous.CharacterRenderer)
        {
            previous.CharacterRendererReleaser.Release();
        }

        next.Register();
        RenderSpectating();
        rig.CollectOutlineTargets();
        _characterStateMachine.CharacterAnimationRenderer = animation;
        (_animationOverrideChangeRequested, _addIdleAnimation) = (true, true);
        ChooseDeath(animation, next.View);
        UpdateAimDownSightsOffsets(next);

        // Also where no camera has seen it yet, or its first frame would be its bind pose.
        Animate();
        animation.SampleAnimators();
    }

    private void ChooseDeath(CharacterAnimationRenderer animation, ViewContext view)
    {
        if (view == ViewContext.ThirdPersonView)
        {
            animation.OverrideDeadAnimToCustody(IsPlayerCharacter);
        }
        else if (view == ViewContext.Ragdoll)
        {
            SetupRagdollAnimationState(animation);
        }
    }

    private void SetupRagdollAnimationState(CharacterAnimationRenderer animation)
    {
        animation.OverrideDeadAnim(true);
        animation.SetupRagdoll(RagdollSettingEnabled);
    }

    /// <summary>The pooled parts that show a character, and the players that feed their mixers.</summary>
    private readonly record struct AnimationRigComponents(
        ViewContext View,
        TemplateInstancePool<CharacterRenderer>.Releaser CharacterRendererReleaser,
        TemplateInstancePool<FirearmRenderer>.Releaser FirearmRendererReleaser,
        List<TemplateInstancePool<AttachmentRenderer>.Releaser>? AttachmentRendererReleasers,
        CharacterAnimationRenderer? CharacterAnimationRenderer,
        Players Players
    )
    {
        public CharacterRenderer? CharacterRenderer => CharacterRendererReleaser.Instance;
        public FirearmRenderer? FirearmRenderer => FirearmRendererReleaser.Instance;

        /// <summary>The body's mixer comes first: it is the one that falls.</summary>
        public void Register()
        {
            if (CharacterRenderer is not null && Players.Character is not null)
            {
                CharacterAnimationRenderer?.AddAnimPlayer(CharacterRenderer.AnimPlayer, Players.Character);
            }

            if (FirearmRenderer is not null && Players.Firearm is not null)
            {
                CharacterAnimationRenderer?.AddAnimPlayer(FirearmRenderer.AnimPlayer, Players.Firearm);
            }
        }

        public void Unregister()
        {
            CharacterAnimationRenderer?.RemoveAnimPlayer(FirearmRenderer?.AnimPlayer, Players.Firearm);
            CharacterAnimationRenderer?.RemoveAnimPlayer(CharacterRenderer?.AnimPlayer, Players.Character);
        }
    }
}
