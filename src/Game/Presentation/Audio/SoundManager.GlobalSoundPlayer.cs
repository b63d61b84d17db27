using Engine.Audio;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class SoundManager
{
    private sealed class GlobalSoundPlayer(SoundManager soundManager)
    {
        private const float PauseSeconds = 0.5f;
        private const int Priority = 2;

        private readonly TemplateInstancePool<AudioSource> _audioSourcePool = soundManager._objectPoolRoot.GetPool(
            new SceneObject(nameof(GlobalSoundPlayer)).Add(new AudioSource { Priority = Priority }),
            inject: false
        );

        public void Play2D(RuntimeSoundConfig config, string mixerGroupName)
        {
            if (!config.TryGetRandomVariation(out var clip))
            {
                return;
            }

            var releaser = _audioSourcePool.Acquire();
            config.ApplyTo(releaser.Instance, clip);
            releaser.Instance.Output = soundManager.GroupNamed(mixerGroupName);
            releaser.Instance.PlayDelayed(PauseSeconds);
            soundManager._globalAudioAudioEndTime = soundManager.Clock.Time + PauseSeconds + clip.Length;
            soundManager.ScheduleReleaseAudioSource(releaser, PauseSeconds + clip.Length);
        }
    }
}
