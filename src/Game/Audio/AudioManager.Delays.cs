/*
 * Holds sounds back until their time on the game clock. PlayAudioDelayed files them in a list
 * sorted with the soonest last, and PlayDue takes the ripe ones from its end, where removal shifts
 * no other entry. PlayDue has to be called again and again, since nothing here wakes by itself.
 */
namespace Trovanites.Game;

/// Sounds that come some time after they were asked for.
partial class AudioManager
{
    readonly record struct ScheduledAudio(AudioItem audioItem, double scheduledTime);

    /// The soonest last.
    sealed class ScheduledAudioReverseSortComparer : IComparer<ScheduledAudio>
    {
        public int Compare(ScheduledAudio x, ScheduledAudio y) => y.scheduledTime.CompareTo(x.scheduledTime);
    }

    static readonly ScheduledAudioReverseSortComparer SCHEDULED_AUDIO_REVERSE_COMPARER = new();

    readonly List<ScheduledAudio> scheduledAudioReversedQueue = [];

    void PlayAudioDelayed(AudioItem item, float delay)
    {
        if (delay <= 0)
        {
            // The item must be known at this point or the lookup throws; a delayed one is looked
            // up when it falls due.
            PlayAudioInternal(audioItemSettingsByItem[item]);
            return;
        }
        var due = new ScheduledAudio(item, Clock.Game + delay);
        int index = scheduledAudioReversedQueue.BinarySearch(due, SCHEDULED_AUDIO_REVERSE_COMPARER);
        // A miss returns the complement of the place to insert: 5 into 9, 6, 4 gives ~2 and lands
        // before the 4.
        scheduledAudioReversedQueue.Insert(index < 0 ? ~index : index, due);
        if (isLogging) Log.Info($"[AudioManager.PlayAudioDelayed] [Time={Clock.Game}] Scheduled {item} for [{due.scheduledTime}].");
    }

    void PlayDue()
    {
        // The comparison is strict, so a sound due exactly now waits for a later call.
        while (scheduledAudioReversedQueue.Count > 0 && scheduledAudioReversedQueue[^1] is var due && due.scheduledTime < Clock.Game)
        {
            scheduledAudioReversedQueue.RemoveAt(scheduledAudioReversedQueue.Count - 1);
            if (isLogging) Log.Info($"[AudioManager.Update] [Time={Clock.Game}] Playing Scheduled Audio {due.audioItem}");
            // Its hero may have left meanwhile.
            if (audioItemSettingsByItem.TryGetValue(due.audioItem, out var settings)) PlayAudioInternal(settings);
        }
    }
}
