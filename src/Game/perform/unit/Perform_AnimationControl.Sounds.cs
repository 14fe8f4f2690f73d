using brav.audio;
using Engine.Audio;

namespace brav.vrk.battle.perform.common;

public sealed partial class Perform_AnimationControl
{
    private UnitSFXInfo? m_unitSfxInfoList;

    public void collectDefaultUnitSfxInfo(uint soundID) => m_unitSfxInfoList = UnitSFXInfoReader.getInstance().getItem(soundID);

    /// <summary>Plays every sound of the list that is bound to the event. Returns true if there was one.</summary>
    public bool tryPlayAudio(string eventName, List<SoundFxDetailInfo> sounds)
    {
        var hasPlayed = false;
        foreach (SoundFxDetailInfo sound in sounds)
        {
            if (sound.soundEvent != eventName || pickClip(sound) is not { } clip)
                continue;
            AudioFairyModule.getInstance().capture(m_gameObject, clip, new AudioFairy.Settings
            {
                volume = Thousandths.toFloat(sound.volume),
                pitch = Thousandths.toFloat(sound.pitch),
                spatialAtten = sound.spatialAtten == 1,
                loop = sound.loop == 1,
                removeDelay = Thousandths.toFloat(sound.removeDelay),
                minDistance = sound.minDistance,
                maxDistance = sound.maxDistance,
                autoDestroy = true,
            });
            hasPlayed = true;
        }
        return hasPlayed;
    }

    private void onAnimationEvent(string eventName)
    {
        if (m_unitSfxInfoList != null)
            tryPlayAudio(eventName, m_unitSfxInfoList.soundFxInfo);
    }

    private AudioClip? pickClip(SoundFxDetailInfo sound)
    {
        if (sound.audioClips.Count == 0)
            return null;
        int index = Engine.World.Random.Next(sound.audioClips.Count);
        sound.audioClipObjects ??= new AudioClip?[sound.audioClips.Count];
        return sound.audioClipObjects[index] ??= battle.resourceControl.loadAudio(sound.audioClips[index]);
    }
}
