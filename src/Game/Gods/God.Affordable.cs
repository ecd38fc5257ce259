namespace Trovanites.Game;

partial class God
{
    /// What gold pays for in a row: level-ups, and the steps after them. It holds from `From` to below `Until`.
    public readonly record struct Purchases(int LevelUps, int Steps, BigFloat From, BigFloat Until);

    public Purchases Affordable(BigFloat gold)
    {
        int level = Level, exp = Exp, levelUps = 0, steps = 0;
        var spent = BigFloat.ZERO;
        while (level < GOD_MAX_LEVEL)
        {
            var next = spent + CostAt(level, exp, false);
            if (gold < next) return new(levelUps, steps, spent, next);
            spent = next;
            if (level > 0 && exp < GOD_MAX_EXP) (exp, steps) = (exp + 1, steps + 1);
            else (level, exp, levelUps, steps) = (level + 1, 0, levelUps + 1, 0);
            // Until he is there, only his coming counts.
            if (Level < 1) break;
        }
        return new(levelUps, steps, spent, gold);
    }
}
