namespace Trovanites.Game;

/// How a service outside the game behaves. The stand-ins can be told.
public enum ServiceMood { Answers, Refuses, Fails, IsSilent }

/// What all stand-ins share: they answer on the main thread, never inside the call, and once. A restart of the game changes nothing about that.
public abstract class LocalService
{
    public ServiceMood Mood { get; set; }
    /// Seconds until the answer.
    public float AnswersAfter { get; set; }

    /// Tells whether the service does what it was asked for.
    protected void Answer(Action<bool> answer)
    {
        if (Mood != ServiceMood.IsSilent) MainThreadDispatcher.Instance.StartRoutine(AnswerLater(answer));
    }

    IEnumerator<Wait> AnswerLater(Action<bool> answer)
    {
        yield return Wait.Frame;
        yield return Wait.RealSeconds(AnswersAfter);
        answer(Mood == ServiceMood.Answers);
    }
}
