namespace Trovanites.Game;

partial class ArtifactsManager
{
    /// Steps are paid and counted at once. The server hears of them when the tapping has paused; what it refuses is taken back.
    partial class Artifact
    {
        const float SendAfter = 1;

        TimerManager.ITimer? upgradeTimer;
        /// The steps that the server has been told of.
        int serverUpgradeStartLevel = NotOwned;

        /// The next one, or all that the level still takes.
        public int StepsTo(bool nextLevel) => nextLevel ? ArtifactData.StepsPerLevel - Exp : 1;

        /// As many of these levels as there are and as the souls pay for, but at least one.
        public int AffordableSteps(int levels)
        {
            if (MaxLevel != 0) levels = Math.Min(levels, MaxLevel - Level);
            while (levels > 1 && CostOf(StepsTo(true) + (levels - 1) * ArtifactData.StepsPerLevel) > PlayerManager.Instance.Souls) levels /= 2;
            return StepsTo(true) + (Math.Max(1, levels) - 1) * ArtifactData.StepsPerLevel;
        }
        public long CostOf(int steps) => CostBetween(_upgrades, _upgrades + steps);

        long CostBetween(int from, int to)
        {
            long sum = 0;
            for (; from < to; from++) sum += FormulaCalculations.CalculateArtifactCost(from, artifactData.CostFactorX, artifactData.CostFactorY);
            return sum;
        }

        /// False when the souls don't suffice or there is nothing above.
        public bool Upgrade(int steps)
        {
            long cost = CostOf(steps);
            if (!IsOwned || IsLevelMaxed || PlayerManager.Instance.Souls < cost) return false;
            Change(steps, cost);
            if (upgradeTimer == null) upgradeTimer = TimerManager.Instance.CreateSingleTimer(SendAfter, SendUpgradeToServer);
            else upgradeTimer.Restart();
            return true;
        }

        public void SendUpgradeToServer()
        {
            if (upgradeTimer == null) return;
            ForgetUpgrade();
            int start = serverUpgradeStartLevel;
            long cost = CostBetween(start, _upgrades);
            serverUpgradeStartLevel = _upgrades;
            ServerManager.Instance.UpgradeArtifact(Id, start, _upgrades - start, result =>
            {
                if (result.isSuccess) return;
                if (IsOwned) TakeBack(start, result);
                // It was sold meanwhile, for what the server knew of.
                else PlayerManager.Instance.AddSouls(cost);
            });
        }

        /// With everything that was built on these steps. A refusal of an earlier batch has then taken back this one as well.
        void TakeBack(int start, ServerManager.PlayerActionResult refusal)
        {
            if (start >= serverUpgradeStartLevel) return;
            if (ServerManager.Instance.IsRefusedForMissedAnswers(refusal)) UIManager.ShowPlayerActionErrorResultPopUp(refusal);
            else PopUpManager.Alert("UI_ARTIFACT_UPGRADE_FAILED");
            ForgetUpgrade();
            serverUpgradeStartLevel = start;
            Change(start - _upgrades, -CostBetween(start, _upgrades));
        }

        void Change(int steps, long souls)
        {
            _upgrades += steps;
            _soulsUsed += souls;
            Instance.RecalculateBonuses();
            ReapplyStats();
            PlayerManager.Instance.AddSouls(-souls);
        }

        void ForgetUpgrade()
        {
            upgradeTimer?.Stop();
            upgradeTimer = null;
        }
    }
}
