/*
 * Gathers references to the sound banks for hit markers, match cues, objective clips and music
 * into one UISounds.Banks, which is made anew at each read.
 */
using Content.Sounds;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Matches;

internal static class MatchSounds
{
    /// <summary>What every match loads before it starts.</summary>
    public static UISounds.Banks Banks =>
        new()
        {
            HitMarkerSoundBankAssetReference = CueSounds.HitMarkers.Reference,
            MatchSoundBankAssetReference = CueSounds.Match.Reference,
            ObjectiveClipSoundBankAssetReference = ObjectiveSounds.Bank.Reference,
            MusicSoundBankAssetReference = HeistMusic.Bank.Reference,
        };
}
