/*
 * Keeps a running score per task ID until Claim moves the ID to the claimed set, after which Count
 * ignores it.
 */
using Talvo.Balance.Data;

namespace Talvo.Server.Players;

/// <summary>Scores and claims for a set of daily tasks or achievements.</summary>
internal sealed class TaskProgress
{
    public Dictionary<uint, int> Scores { get; set; } = [];
    public HashSet<uint> Claimed { get; set; } = [];

    public void Count(TaskData task, int score)
    {
        if (Claimed.Contains(task.ID))
            return;
        var old = Scores.GetValueOrDefault(task.ID);
        // Scores of 5 then 3 give 5 for a high score and 8 otherwise; adding as long lets the sum
        // stop at int.MaxValue instead of wrapping.
        Scores[task.ID] =
            task.GetObjectiveType() == ObjectiveType.HIGHSCORE ? Math.Max(old, score) : int.CreateSaturating((long)old + score);
    }

    /// <summary>
    /// Claim removes the score, so a claimed task is recognised by its ID alone.
    /// </summary>
    public bool IsFinished(TaskData task) => Claimed.Contains(task.ID) || Scores.GetValueOrDefault(task.ID) >= task.ObjectiveValue;

    public void Claim(TaskData task)
    {
        // Checked first because IsFinished is also true for claimed tasks.
        if (Claimed.Contains(task.ID))
            throw new TalvoException("The task was already claimed.", TalvoServerErrorCode.RewardAlreadyClaimed);
        if (!IsFinished(task))
            throw new TalvoException("The target is not reached.", TalvoServerErrorCode.InsufficientScoreToClaim);
        Claimed.Add(task.ID);
        // Keeps the task out of the in-progress list in Describe.
        Scores.Remove(task.ID);
    }

    public JObject Describe() =>
        new()
        {
            [TASKS_CLAIMED] = new JArray(Claimed.Select(id => new JObject { [ID] = id })),
            [TASKS_IN_PROGRESS] = new JArray(Scores.Select(task => new JObject { [ID] = task.Key, [SCORE] = task.Value })),
        };
}
