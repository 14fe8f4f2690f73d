using System.Globalization;

namespace brav.vrk.account;

// The key-value store that the server keeps for the account. Changes are saved whenever the player leaves a battle.
public sealed partial class Account
{
    /// <summary>The key of the tutorial mask.</summary>
    public const string CUSTOM_VALUE_KEY = "TutorialData";

    private const long NOT_LOADED = -1;

    private static readonly List<string> g_temp = [];

    public readonly List<CustomString> customStringList = [];

    private long tutorialFlagMask = NOT_LOADED;

    public enum DATA_STATE
    {
        /// <summary>The server has the same value.</summary>
        DT_NORMAL,

        /// <summary>Changed here and not sent yet.</summary>
        DT_DUTY,

        /// <summary>Removed here; the server still has it.</summary>
        DT_DELETED,

        /// <summary>Sent, and not confirmed yet.</summary>
        DT_SAVING,
    }

    /// <summary>The values of a key and of its sub-keys, such as "equip.3" for "equip". The next call reuses the list.</summary>
    public List<string> getCustomValue(string key)
    {
        g_temp.Clear();
        foreach (var entry in customStringList)
        {
            var dot = entry.key.IndexOf('.');
            var mainKey = dot < 0 ? entry.key : entry.key.AsSpan(0, dot);
            if (entry.state != DATA_STATE.DT_DELETED && mainKey.SequenceEqual(key))
                g_temp.Add(entry.value);
        }
        return g_temp;
    }

    /// <summary>Finds deleted entries too.</summary>
    public CustomString? findCustomValue(string key, bool autoAdd)
    {
        var entry = customStringList.Find(entry => entry.key == key);
        if (entry == null && autoAdd)
            customStringList.Add(entry = new CustomString { key = key });
        return entry;
    }

    /// <param name="delayUpdateDB">Must be true: values can't be saved one by one.</param>
    public void setCustomValue(string key, string value, bool delayUpdateDB)
    {
        debuger.assert(delayUpdateDB);
        var entry = findCustomValue(key, autoAdd: true)!;
        if (entry.value == value && entry.state != DATA_STATE.DT_DELETED)
            return;
        entry.value = value;
        entry.state = DATA_STATE.DT_DUTY;
    }

    /// <inheritdoc cref="setCustomValue"/>
    public void removeCustomValue(string key, bool delayUpdateDB)
    {
        debuger.assert(delayUpdateDB);
        findCustomValue(key, autoAdd: false)?.state = DATA_STATE.DT_DELETED;
    }

    public void resetCustomData()
    {
        customStringList.Clear();
        tutorialFlagMask = NOT_LOADED;
    }

    public void onCustomDataLoaded() => loadTutorialFlagMask();

    public void loadTutorialFlagMask()
    {
        debuger.assert(tutorialFlagMask < 0);
        var text = getCustomValue(CUSTOM_VALUE_KEY).FirstOrDefault();
        tutorialFlagMask = long.TryParse(text, CultureInfo.InvariantCulture, out var mask) ? mask : 0;
    }

    public long getTutorialFlagMask() => tutorialFlagMask;

    public bool hasFlag(TUTORIAL_FLAG flag) => TutorialControl.checkTutorialMask(flag, tutorialFlagMask);

    public void storeTutorialFlagMask(long mask)
    {
        tutorialFlagMask = mask;
        setCustomValue(CUSTOM_VALUE_KEY, mask.ToString(CultureInfo.InvariantCulture), delayUpdateDB: true);
    }
}
