/*
 * Numbers an event's states from 0, so one that was never set reads as `Hidden`.
 */
namespace Trovanites.Rules;

public enum EventState { Hidden, Visible, Open, Joined, Ended, Closed, Claimed }
