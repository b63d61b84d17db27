using Engine.Animation;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Makes a mixer's blends from shapes and arrays of clips, one for each array.</summary>
internal static class AnimationInitializer
{
    private static readonly BlendShape Stances = BlendShape.Line("Stances", 0, 1);

    extension(AnimationMixer mixer)
    {
        public BlendState GetOrCreateOverrideState(BlendShape shape, Motion[] clips) =>
            (BlendState)(mixer.FindState(clips) ?? mixer.StateOf(new Blend(shape, clips), clips));

        /// <summary>A blend of two blends: standing at 0, crouching at 1.</summary>
        public BlendState GetOrCreateStances(
            (BlendShape Shape, Motion[] Clips) standing,
            (BlendShape Shape, Motion[] Clips) crouching
        ) =>
            (BlendState)(
                mixer.FindState(standing.Clips)
                ?? mixer.StateOf(
                    new Blend(
                        Stances,
                        [new Blend(standing.Shape, standing.Clips), new Blend(crouching.Shape, crouching.Clips)]
                    ),
                    standing.Clips
                )
            );

        /// <summary>Takes back what another animator has prepared.</summary>
        public void ResetLayers()
        {
            for (var i = 0; i < mixer.LayerCount; i++)
            {
                (mixer.Layer(i).IsAdditive, mixer.Layer(i).Mask) = (false, null);
            }
        }
    }
}
